import { grey, type Node } from '../../engine/display/Node';
import type { Listener } from '../../engine/events/EventDispatcher';
import { Touch } from '../../engine/events/TouchEvent';
import { SoundMgr } from '../SoundMgr';
import { type PosData, TwVector } from './geometry';
import { compare, compareMore, compareUp, compareUpMore } from './sorting';

export enum EBtnSoundType {
  voice1 = 0,
  voice2 = 1,
}

const PRESS_SOUNDS: Partial<Record<EBtnSoundType, string>> = {
  [EBtnSoundType.voice1]: 'ui/btnclick',
  [EBtnSoundType.voice2]: 'ui/viewclick',
};

interface PressFeedback {
  clickCb: Listener;
  finishCb: Listener;
}

interface EvtEntry {
  func: Listener;
  cbObj: object | undefined;
}

/** Both live and die with their nodes. */
const pressFeedbacks = new WeakMap<Node, PressFeedback>();
const evtGroups = new WeakMap<Node, Map<string, EvtEntry>>();

const RELEASES = [Touch.end, Touch.cancel, Touch.releaseOutside];

const pad = (value: number) => String(value).padStart(2, '0');

const DIGITS = ['', '一', '二', '三', '四', '五', '六', '七', '八', '九'];

const DAY = 86_400;
const HOUR = 3600;

const split = (seconds: number) => ({
  days: Math.floor(seconds / DAY),
  hours: Math.floor((seconds % DAY) / HOUR),
  minutes: Math.floor((seconds % HOUR) / 60),
});

export const CommonUtils = {
  EBtnSoundType,
  /** How small rows that shrink under the finger become. */
  scaleValue: 0.95,
  compare,
  compareUp,
  compareMore,
  compareUpMore,

  /** The node grows under the finger and clicks; it must be anchored at its centre. A second call replaces the first. */
  regUiClickEffect(node: Node | undefined, scale = 1.1, sound: EBtnSoundType = EBtnSoundType.voice1): void {
    if (!node) return;
    CommonUtils.unRegUiClickEffect(node);
    const resize = (size: number) => {
      node.scaleX = node.scaleX > 0 ? size : -size;
      node.scaleY = size;
    };
    const feedback: PressFeedback = {
      clickCb: () => {
        resize(scale);
        const name = PRESS_SOUNDS[sound];
        if (name) SoundMgr.getInstance().playSound(name);
      },
      finishCb: () => resize(1),
    };
    node.addEventListener(Touch.begin, feedback.clickCb);
    for (const type of RELEASES) node.addEventListener(type, feedback.finishCb);
    pressFeedbacks.set(node, feedback);
  },

  unRegUiClickEffect(node: Node | undefined): void {
    const feedback = node && pressFeedbacks.get(node);
    if (!feedback) return;
    pressFeedbacks.delete(node);
    node.removeEventListener(Touch.begin, feedback.clickCb);
    for (const type of RELEASES) node.removeEventListener(type, feedback.finishCb);
  },

  /** Keeps one listener an event type: a second replaces the first. */
  addEvtListener(node: Node | undefined, type: string, callback: Listener, target?: object): void {
    if (!node) return;
    let group = evtGroups.get(node);
    if (!group) evtGroups.set(node, (group = new Map()));
    const before = group.get(type);
    if (before) node.removeEventListener(type, before.func, before.cbObj);
    node.addEventListener(type, callback, target);
    group.set(type, { func: callback, cbObj: target });
  },

  /** Removes everything that `addEvtListener` added to the node. */
  removeEvtListener(node: Node | undefined): void {
    const group = node && evtGroups.get(node);
    if (!group) return;
    evtGroups.delete(node);
    for (const [type, { func, cbObj }] of group) node.removeEventListener(type, func, cbObj);
  },

  /** 01:02:05; hours go on beyond 24. */
  getTimeFormat(seconds = 0): string {
    const parts = [Math.floor(seconds / HOUR), Math.floor((seconds % HOUR) / 60), seconds % 60];
    return parts.map((part) => pad(Math.max(part, 0))).join(':');
  },

  /** The two largest units in words, at least one minute. */
  getTimeFormat2(seconds = 0): string {
    const { days, hours, minutes } = split(seconds);
    if (days >= 1) return `${days}天${hours}小时`;
    if (hours >= 1) return `${hours}小时${minutes}分钟`;
    return `${Math.max(minutes, 1)}分钟`;
  },

  /** The largest unit in words. */
  getTimeFormat3(seconds = 0): string {
    const { days, hours, minutes } = split(seconds);
    if (days >= 1) return `${days}天`;
    if (hours >= 1) return `${hours}小时`;
    return `${Math.max(minutes, 0)}分钟`;
  },

  convertActivityTime: (seconds: number): string =>
    seconds > DAY ? CommonUtils.getTimeFormat2(seconds) : CommonUtils.getTimeFormat(seconds),

  /** A Unix time in the device's time zone. */
  timeLayout(seconds: number, withTime = true, withDate = true, withYear = true): string {
    const at = new Date(seconds * 1000);
    const monthAndDay = [at.getMonth() + 1, at.getDate()].map(pad).join('-');
    const time = [at.getHours(), at.getMinutes(), at.getSeconds()].map(pad).join(':');
    if (!withTime) return `${at.getFullYear()}-${monthAndDay}`;
    if (!withDate) return time;
    return `${withYear ? `${at.getFullYear()}-` : ''}${monthAndDay} ${time}`;
  },

  secondFill: pad,

  /** The value in units of the base, cut off after the decimals, without trailing zeros. */
  convertNumAtBaseToStr(value: number, base: number, decimals: number): string {
    const factor = 10 ** decimals;
    // Multiplied first: 4.1 times 100 is a little less than 410.
    return String(Math.floor((value * factor) / base) / factor);
  },

  /** 一, 十, 十一, 二十一, 一百零五. */
  numberToChinese(value: number): string {
    if (value >= 1000) return String(value);
    const [hundreds, tens, ones] = [Math.floor(value / 100), Math.floor((value % 100) / 10), value % 10];
    const front = hundreds ? `${DIGITS[hundreds]}百` : '';
    if (!tens) return front + (front && ones ? '零' : '') + DIGITS[ones];
    return `${front}${tens === 1 && !front ? '' : DIGITS[tens]}十${DIGITS[ones]}`;
  },

  getNameByZoneAndStr: (zone: number, name: string): string => `s${zone}.${name}`,

  /** Grey with `restore` false; true takes every filter away. */
  setComponentGray(node: Node | undefined, restore: boolean): void {
    if (node) node.filters = restore ? [] : [grey()];
  },

  /** Effects are drawn as they are, without additive blending. */
  setAddBlendModel(_node: Node | undefined): void {},

  randomArrayIndex: (count: number): number => Math.max(Math.ceil(Math.random() * count) - 1, 0),

  /** Whole milliseconds from one point to another at a speed in pixels a second. */
  calculateLineTime: (from: PosData, to: PosData, speed: number): number =>
    Math.floor((TwVector.getLength(TwVector.subtract(from, to)) / speed) * 1000),
};
