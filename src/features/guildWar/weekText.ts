import type { PeakGuild } from './guildWarMessages';

const OPENS = 7;
const BATTLE = 20;
/** By weekday, Sunday first: the stage that is fought then, or what comes next. */
const DAYS = [
  '下周一开启下一轮巅峰军团战',
  { stage: 1, name: '八强赛' },
  '明日进行半决赛',
  { stage: 2, name: '半决赛' },
  '明日进行决赛',
  { stage: 3, name: '决赛' },
  '下周一开启下一轮巅峰军团战',
] as const;

/** Where the week of the peak war stands. `time` is the server's, in seconds. */
export function weekText(guilds: readonly Pick<PeakGuild, 'stage' | 'result'>[], serverDay: number, time: number): string {
  if (serverDay < OPENS) return '开服7天后，每周一开启';
  if (!guilds.length) return serverDay === OPENS ? '每周一开启' : '下周一开启';
  const date = new Date(time * 1000);
  const day = DAYS[date.getDay()];
  if (typeof day === 'string') return day;
  if (date.getHours() < BATTLE) return `今日${BATTLE}:00开始战斗`;
  const isOver = guilds.every(({ stage, result }) => stage !== day.stage || result !== 0);
  return `${day.name}${isOver ? '已结束' : '进行中'}`;
}

/** Sunday first. */
const WEEKDAYS = '日一二三四五六';
const WAR_DAYS = [1, 3, 5];

/** When guilds go to war next; `time` is the server's, in seconds. */
export function nextWar(time: number): string {
  const now = new Date(time * 1000);
  const isToday = WAR_DAYS.includes(now.getDay()) && now.getHours() < BATTLE;
  const day = WAR_DAYS.find((one) => one > now.getDay()) ?? WAR_DAYS[0];
  return `下一场：${isToday ? '今日' : `周${WEEKDAYS[day]}`}${BATTLE}:00开战`;
}
