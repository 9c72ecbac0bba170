import { beforeEach, expect, it } from 'vitest';
import { catalogue, messageWith, receive, useGame } from '../../../test/game';
import { tap, useViews } from '../../../test/views';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { EActType, NCityConst } from '../../player/main/NCityConst';
import { EmailCtrl } from './EmailCtrl';
import { EmailInfoUi } from './EmailInfoUi';
import type { EmailListItemRenderer } from './EmailListItemRenderer';
import { mailSchema } from './emailMessages';
import { EmailUi } from './EmailUi';

const mails = EmailCtrl.getInstance();
const log = useGame({ item_data: catalogue({ 2: { name: '元宝' } }) }, mails);
const views = useViews();

const GOLD = [{ type: 2, val: 5 }];
const mail = (id: number, values: Partial<Parameters<typeof messageWith<typeof mailSchema>>[1]> = {}) =>
  messageWith(mailSchema, { id: int64.from(id), subject: `${id}`, ...values });
const ids = (...list: number[]) => ({ ids: list.map((id) => ({ id: int64.from(id) })) });
const isRed = () => RedCtrl.getInstance().getRedDotIsShow(NCityConst.CITY_SYSTEM_RED_ACT_BTN_ + EActType.email);

beforeEach(() => {
  const [read, claimed, waits] = [
    mail(1, { status: 1 }),
    mail(2, { status: 1, assets: GOLD, attach_status: 1 }),
    mail(3, { assets: GOLD, content: '主公：\n请查收。' }),
  ];
  receive(16000, { sign: 0, mails: [read, claimed] });
  receive(16000, { sign: 1, mails: [waits] });
  log.sent.length = 0;
});

it('deletes what is done, and is red while something waits', () => {
  const mailbox = views.show(EmailUi, ViewConst.emailUi);
  mailbox.onShow();
  expect([isRed(), mailbox.emailList.shown.length]).toEqual([true, 3]);
  // The third is read as well, but still holds its goods.
  receive(16006, ids(3));
  tap(mailbox.deleteBtn);
  expect(log.sent.at(-1)).toEqual([16001, ids(1, 2)]);
  receive(16003, ids(1, 2));
  expect(isRed()).toBe(true);
  receive(16005, { id: int64.from(3) });
  expect(isRed()).toBe(false);
  receive(16003, ids(3));
  expect(mailbox.tishiGroup.visible).toBe(true);
});

it('a row shows how its letter begins, in its colours', () => {
  const mailbox = views.show(EmailUi, ViewConst.emailUi);
  const beginningOf = (content: string) => {
    receive(16000, { sign: 0, mails: [mail(1, { content })] });
    mailbox.stage!.validateNow();
    return (mailbox.emailList.getRenderer(0) as EmailListItemRenderer).contentLabel.runs.filter(({ text }) => text);
  };
  const red = { text: '主公', colour: '#b32a1e' };
  expect(beginningOf('恭喜<font color=#b32a1e>主公</font>\n得胜')).toEqual([{ text: '恭喜' }, red, { text: ' 得胜' }]);
  expect(beginningOf(`${'一'.repeat(30)}<font color=#b32a1e>主公</font>`)).toEqual([{ text: '一'.repeat(22) }, { text: '…' }]);
});

it('everything is taken at once, and the list comes anew', () => {
  mails.send16007Msg();
  receive(16007, { error_code: 1 });
  expect(log.sent.map(([id]) => id)).toEqual([16007, 16000]);
  receive(16007, { error_code: 0 });
  expect(log.sent).toHaveLength(2);
});

it('a letter is read as it opens, emptied, then deleted', () => {
  NetMgr.getInstance().setTime(16 * 86_400);
  mails.getCurlModel().selectEmailId = int64.from(3);
  const letter = views.show(EmailInfoUi, ViewConst.emailInfoUi);
  const offers = () => [letter.lingquBtn.visible, letter.delBtn.visible];
  expect([log.sent, offers(), letter.timeLabel2.text]).toEqual([[[16002, ids(3)]], [true, false], '有效期：1分钟']);
  expect(letter.contentLabel.text).toBe('      主公：\n      请查收。');
  tap(letter.lingquBtn);
  receive(16005, { id: int64.from(3) });
  expect(offers()).toEqual([false, true]);
  tap(letter.delBtn);
  expect(log.sent).toEqual([
    [16002, ids(3)],
    [16004, { id: int64.from(3) }],
    [16001, ids(3)],
  ]);
});

it('an open letter that was emptied while the line was down offers nothing more', () => {
  mails.getCurlModel().selectEmailId = int64.from(3);
  const letter = views.show(EmailInfoUi, ViewConst.emailInfoUi);
  receive(16000, { sign: 0, mails: [mail(3, { status: 1, attach_status: 1, assets: GOLD })] });
  expect([letter.lingquBtn.visible, letter.delBtn.visible]).toEqual([false, true]);
});
