import { CommonUtils } from '../../core/utils/CommonUtils';

export const OVER = '活动已结束';

/** How many seconds an activity still lasts, or that it is over. */
export const timeLeft = (left: number, isOver = left < 0): string =>
  `剩余时间：${isOver ? OVER : CommonUtils.getTimeFormat2(left)}`;
