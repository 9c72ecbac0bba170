/** How new players are led on: the guides, their steps, and what the page says on the way. */
import { ViewConst } from '../../src/core/views/ViewConst';
import { EArrowType, EGuideStart, FIRST_CHARGE_GUIDE } from '../../src/features/guide/GuideConst';
import { guideData, type GuideStepRow, type GuideTable } from '../../src/features/guide/guideTables';
import { byKey } from './awards';
import { STORIES } from './guideStories';
import { sample } from './sample';

type Step = Partial<Omit<GuideStepRow, 'key' | 'id' | 'next_id'>>;

const { town, fight } = EGuideStart;
const toTown = { story_win: town },
  toFight = { story_win: fight };
const skip = { skip: 1 },
  save = { save: 1 },
  pause = { pause: 1 };

const story = (story_id: number, from: Step, voice = 0): Step => ({
  type: 3,
  story_id,
  ...from,
  ...(voice && { voice: `yindao_${voice}` }),
});
const tap = (uiName: string, targetPath: string, desc: string, ...more: Step[]): Step =>
  Object.assign({ type: more.some(({ txt }) => txt) ? 2 : 1, uiName, targetPath, desc }, ...more);
const say = (txt: string, side: 'left' | 'right'): Step => ({
  txt,
  arrow_type: side === 'left' ? EArrowType.aboveLeft : EArrowType.aboveRight,
});
const speak = (voice: number): Step => ({ voice: `yindao_${voice}` });

const V = ViewConst;
const bar = (button: string, desc: string, ...more: Step[]) => tap(V.mainUpUi, `mainDownGroup_${button}`, desc, ...more);
const house = (slot: number, desc: string, ...more: Step[]) =>
  tap(V.cityMainUi, `contentGroup_funcScroll_cityGroup_func${slot}`, desc, ...more);
const challenge = (...more: Step[]) => tap(V.hangupUi, 'downGroup_challengeBtn', '挑战关卡', ...more);
const begin = (...more: Step[]) => tap(V.embattleUi, 'group_downGroup_chanllageBtn', '开始战斗', ...more);
const place = (card: number, desc: string, ...more: Step[]) => tap(V.embattleUi, `itemGroup_item${card}`, desc, ...more);
const leaveHero = tap(V.heroMainUi, 'backBtn', '离开武将', skip);
const leaveTavern = tap(V.recruitUi, 'retBtn', '离开酒肆');

interface Guide {
  id: number;
  lev: number;
  /** So many cities have fallen. */
  cities?: number;
  name: string;
  steps: Step[];
}

/**
 * In the order in which they come; each waits for the one before it. The first ones lead through two fights; then each has a
 * city or a level of its own to wait for, and the player fights and looks around by himself until then.
 */
const GUIDES: readonly Guide[] = [
  {
    id: 100010,
    lev: 1,
    name: '首次招募',
    steps: [
      story(10001, toTown, 1),
      house(2, '进入酒肆', say('酒肆里藏龙卧虎，进去看看！', 'right'), speak(2)),
      tap(V.recruitUi, 'bgGroup_freeBtn1', '免费招募', say('头一碗酒算掌柜的，免费！', 'right'), pause, save, speak(3)),
      tap(V.recruitEffectUi, 'btnGroup_confirmBtn', '收下武将', say('一见如故，带他回家！', 'right'), speak(4)),
      leaveTavern,
    ],
  },
  {
    id: 100020,
    lev: 1,
    name: '首次战斗',
    steps: [
      story(10002, toTown, 5),
      bar('funcBtn7', '前往战役'),
      challenge(),
      place(1, '新武将上阵', say('人多胆气壮，点他上阵！', 'left'), speak(6)),
      begin(say('都站好了，出发！', 'left'), pause, save),
    ],
  },
  {
    id: 100240,
    lev: 2,
    cities: 1,
    name: '关卡宝箱',
    steps: [
      story(10003, toFight, 7),
      tap(V.hangupUi, 'upGroup_guideGroup_bossAwardBtn', '查看关卡奖励', skip),
      tap(V.hgBossUi, 'gainBtn', '领取奖励', say('打赢了就该拿，别客气！', 'left'), save, skip),
    ],
  },
  {
    id: 100030,
    lev: 2,
    name: '合成武将',
    steps: [
      story(10004, toFight, 8),
      bar('funcBtn3', '打开背包'),
      tap(V.backpackSystemUi, 'tabBtn', '碎片页', say('信物都收在这一格里', 'left')),
      tap(V.backpackSystemUi, 'DebrisBagUi_itemGroup_item1', '选择碎片', say('就是它，五十枚一枚不少！', 'right')),
      tap(V.backpackDebrisTipsUi, 'uiGroup_btnGroup_hechengBtn', '合成', pause, save, speak(9)),
      tap(V.backpackGetAwardTipsUi, 'uiGroup_guideClose', '关闭奖励'),
    ],
  },
  {
    id: 100040,
    lev: 2,
    name: '升级与穿戴',
    steps: [
      story(10005, toTown, 10),
      bar('funcBtn2', '打开武将', skip),
      tap(V.heroSystemUi, 'HeroBagUi_itemGroup_item2', '选择武将', skip),
      tap(V.heroMainUi, 'HeroInfoUi_group_btnGroup', '升级', say('升级最实在，点一下长五级！', 'left'), save, skip),
      tap(V.heroMainUi, 'HeroInfoUi_group_btnGroup', '再次升级', skip),
      tap(V.heroMainUi, 'HeroEquip_tabBtn', '装备页', say('好汉也要好刀，来挑一把', 'left'), skip, speak(11)),
      tap(V.heroMainUi, 'HeroEquip_group_uigroup_putOnBtn', '一键穿戴', skip),
      leaveHero,
    ],
  },
  {
    id: 100050,
    lev: 2,
    name: '关羽出战',
    steps: [
      story(10006, toTown),
      bar('funcBtn7', '前往战役'),
      challenge(speak(12)),
      place(0, '关羽上阵', say('关二爷压阵，稳了！', 'right')),
      begin(pause, save),
    ],
  },
  {
    id: 100070,
    lev: 5,
    cities: 3,
    name: '名将招募',
    steps: [
      story(10008, toTown, 13),
      house(2, '进入酒肆'),
      tap(V.recruitUi, 'bgGroup_freeBtn3', '免费招募名将', say('名将也请客，机会难得！', 'right'), pause, save),
      tap(V.recruitEffectUi, 'btnGroup_confirmBtn', '收下武将', say('四星好汉，快请上座！', 'right')),
      leaveTavern,
    ],
  },
  {
    id: 100250,
    lev: 6,
    cities: 4,
    name: '在线好礼',
    steps: [
      story(10022, toFight),
      tap(V.hangupUi, 'upGroup_giftGroup_createGiftGroup', '打开在线好礼', say('坐着也有礼，快拆开看看！', 'right'), skip),
      tap(V.createGiftUi, 'giftList', '领取在线好礼', save, skip),
    ],
  },
  {
    id: 100100,
    lev: 7,
    cities: 5,
    name: '众将出战',
    steps: [
      story(10011, toFight, 15),
      challenge(),
      tap(V.embattleUi, 'group_downGroup_shangzhenBtn', '一键上阵', say('点一下，最强的都站出来！', 'left')),
      begin(pause, save),
    ],
  },
  { id: 100120, lev: 7, cities: 7, name: '攻打山寨', steps: [story(10013, toFight)] },
  {
    id: 100130,
    lev: 7,
    cities: 8,
    name: '培养关羽',
    steps: [
      story(10014, toFight),
      bar('funcBtn2', '打开武将', skip),
      tap(V.heroSystemUi, 'HeroBagUi_itemGroup_item1', '选择武将', skip),
      tap(V.heroMainUi, 'HeroInfoUi_group_btnGroup', '升级', say('趁对手在路上，先升几级', 'left'), save, skip),
      leaveHero,
    ],
  },
  {
    id: 100140,
    lev: 7,
    cities: 9,
    name: '领取收益',
    steps: [
      story(10015, toTown),
      bar('funcBtn7', '前往战役', skip),
      tap(V.hangupUi, 'downGroup_gainHgRect', '领取收益', say('弟兄们挣的，全归您！', 'left'), pause, save, skip, speak(19)),
      story(10016, toFight),
    ],
  },
  {
    id: 100180,
    lev: 8,
    cities: 10,
    name: '擂台',
    steps: [house(10, '进入擂台', toTown, skip), tap(V.arenaUi, 'infoGroup_chanllageBtn0', '挑战对手', save, skip)],
  },
  {
    id: 100080,
    lev: 8,
    cities: 11,
    name: '快速作战',
    steps: [
      story(10009, toTown),
      bar('funcBtn7', '前往战役', skip),
      tap(V.hangupUi, 'downGroup_quickBtn', '快速作战', say('不想等？从这里抄近路', 'left'), skip),
      tap(V.hgQuickUi, 'bgGroup_quickBtnGroup', '免费作战一次', save, skip, speak(14)),
    ],
  },
  {
    id: 100160,
    lev: 8,
    cities: 12,
    name: '七日登录',
    steps: [
      tap(V.cityMainUi, 'contentGroup_upGroup_sevenDays', '打开七日登录', toTown, skip),
      tap(V.sevenLoginUi, 'group_getBtn', '领取登录奖励', save, skip),
    ],
  },
  {
    id: 100190,
    lev: 12,
    name: '游历',
    steps: [
      story(10020, toFight),
      tap(V.hangupUi, 'upGroup_guideGroup_travelGroup', '打开游历', skip),
      tap(V.travelUi, 'itemGroup_item1', '选择游历', skip),
      tap(V.travelDispatchUi, 'group_oneKeyBtn', '一键派遣', skip),
      tap(V.travelDispatchUi, 'group_excuteBtn', '出发', save, skip),
    ],
  },
  {
    id: 100110,
    lev: 12,
    cities: 14,
    name: '特权',
    steps: [
      story(10012, toFight),
      bar('funcBtn6', '打开特权', say('您的专属好处在这里', 'left'), skip, speak(16)),
      tap(V.vipUi, 'itemGroup_item1', '完成任务', say('事情您早做完了，来领功！', 'left'), save, skip, speak(17)),
      tap(V.vipUi, 'group_guideGroup', '激活特权', say('四件事办齐就点亮，天天受用', 'left'), skip),
      tap(V.vipUi, 'itemGroup_item2', '下一项任务', skip, speak(18)),
    ],
  },
  {
    id: 100060,
    lev: 12,
    cities: 15,
    name: '集市',
    steps: [
      story(10007, toFight),
      bar('emptyBtn1', '回到主城', say('先回城里逛逛', 'right'), skip),
      house(6, '进入集市', skip),
      tap(V.marketUi, 'itemGroup_item1', '购买商品', say('这件最划算，手慢无！', 'right'), skip),
      tap(V.aletNormalUi, 'group_uiGroup_btnGroup_okBtn', '确认购买', save, skip),
      tap(V.marketUi, 'group_backBtn', '离开集市', skip),
    ],
  },
  {
    id: 100150,
    lev: 12,
    cities: 16,
    name: '任务',
    steps: [
      tap(V.hangupUi, 'upGroup_guideGroup_achieveActBtn', '打开任务', toFight, skip),
      tap(V.achieveActUi, 'TaskPage_gainBtn', '领取任务奖励', save, skip),
    ],
  },
  {
    id: 100200,
    lev: 15,
    name: '日常副本',
    steps: [
      bar('funcBtn4', '打开历练', toTown, skip),
      tap(V.experienceUi, 'DailyDongeon_itemGroup', '日常副本', skip),
      tap(V.dailyDungeonSysUi, 'itemGroup_guideGroup_tiaozhanBtn', '挑战副本', save, skip),
    ],
  },
  {
    id: 100170,
    lev: 16,
    name: '签到',
    steps: [
      tap(V.cityMainUi, 'contentGroup_upGroup_welfareGroup', '打开福利', toTown, skip),
      tap(V.welfareUi, 'SignInUi_itemGroup_item1', '签到', save, skip),
    ],
  },
  {
    id: 100090,
    lev: 17,
    name: '膜拜',
    steps: [
      story(10010, toFight),
      bar('emptyBtn1', '回到主城', skip),
      tap(V.cityMainUi, 'contentGroup_actGroup_act3', '打开排行', skip),
      tap(
        V.rankUi,
        'group_thisServerRankGroup_content_itemGroup_woshipBtn1',
        '膜拜',
        say('拜一拜，喜气就到手', 'left'),
        save,
        skip,
      ),
    ],
  },
  { id: 100210, lev: 18, name: '军团', steps: [story(10019, toTown), bar('funcBtn5', '打开军团', save, skip)] },
  { id: FIRST_CHARGE_GUIDE, lev: 19, name: '首充', steps: [{ ...story(10017, toTown), ...save }] },
  {
    id: 100220,
    lev: 20,
    name: '将军府',
    steps: [
      story(10021, toTown),
      house(1, '进入将军府', skip),
      tap(
        V.generalOfficeSystemUi,
        'GeneralOfficeSummonUi_group_btnGroup_item0',
        '选择国家',
        say('先挑一国，魏国管饭', 'right'),
        skip,
      ),
      tap(
        V.generalOfficeSystemUi,
        'GeneralOfficeSummonUi_group_zhaohuanBtn',
        '招贤',
        say('令牌入鼎，信物就到！', 'left'),
        pause,
        save,
        skip,
      ),
    ],
  },
  {
    id: 100230,
    lev: 21,
    name: '过关斩将',
    steps: [
      story(10018, toTown),
      bar('funcBtn4', '打开历练', skip),
      tap(V.experienceUi, 'RunningManUi_itemGroup', '过关斩将', skip),
      tap(V.runningManUi, 'group_guideClose', '选择楼层', skip),
      tap(V.runningManChallengeUi, 'group_uiGroup_guideGroup_okBtn', '挑战楼层', skip),
      begin(save, skip),
    ],
  },
];

export const GUIDE_CHAIN: readonly Pick<Guide, 'id' | 'lev' | 'cities'>[] = GUIDES;

const EMPTY: Omit<GuideStepRow, 'key' | 'id' | 'next_id'> = {
  type: 1,
  arrow_type: '',
  story_id: '',
  story_win: '',
  voice: '',
  txt: '',
  save: '',
  desc: '',
  uiName: '',
  targetPath: '',
  pause: '',
  skip: '',
};

const steps = (): GuideStepRow[] =>
  GUIDES.flatMap(({ id, steps }) =>
    steps.map((step, i) => ({ ...EMPTY, ...step, id, next_id: i + 1 < steps.length ? i + 2 : 0 })),
  ).map((row, i) => ({ ...row, key: i + 1 }));

export const guideTable = (): GuideTable => ({
  '1': byKey(
    GUIDES,
    ({ id }) => id,
    ({ id, name, lev }) => ({
      id,
      name,
      prev: GUIDES[GUIDES.findIndex((guide) => guide.id === id) - 1]?.id ?? '',
      lev,
      remark: '新手引导',
    }),
  ),
  '2': byKey(
    steps(),
    ({ key }) => key,
    (row) => row,
  ),
  '3': byKey(
    STORIES.flatMap(({ id: story_id, lines }) => lines.map((txt, i) => ({ story_id, txt, txt_id: i + 1 }))).map((line, i) => ({
      ...line,
      id: i + 1,
    })),
    ({ id }) => id,
    ({ id, story_id, txt, txt_id }) => ({
      id,
      story_id,
      name_img: '',
      role_img: 'yindao',
      txt_id,
      start_txt: txt.replace(/\[(.+?)\]/g, "<font color='#ffd36a'>$1</font>"),
      end_txt: txt.replace(/[[\]]/g, ''),
    }),
  ),
});

export const tables = [sample(guideData, guideTable)];
