import { beforeEach, expect, it, vi } from 'vitest';
import { useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { Stage } from '../../engine/display/Stage';
import { Touch, TouchEvent } from '../../engine/events/TouchEvent';
import type { Node } from '../../engine/display/Node';
import { alertType, type NormalAlertData } from './AlertConst';
import { AlertCtrl } from './AlertCtrl';
import { ComNormalAlertUi } from './ComNormalAlertUi';

const log = useGame({});
const pass = useTime();
const tap = (part: Node | undefined) => part!.dispatchEvent(new TouchEvent(Touch.tap, 0, 0));
const ask = (request: Partial<NormalAlertData>) =>
  AlertCtrl.getInstance().showAlert({ type: alertType.normal, str: '?', ...request });

let dialog: ComNormalAlertUi;
beforeEach(() => {
  dialog = new Stage().addChild(new ComNormalAlertUi());
  dialog.m_viewName = 'aletNormalUi';
  return () => {
    dialog.onDestroy();
    dialog.destroy();
  };
});

it('a question keeps nothing of the one before it', () => {
  const look = () => [
    dialog.titleLabel.text,
    dialog.noBtn.visible,
    dialog.noBtn.label,
    dialog.okBtn.label,
    dialog.okBtn.horizontalCenter,
  ];
  ask({ title: '', leftName: '', isSingle: true, isEmptyClose: true, rightName: '退出' });
  expect(look()).toEqual(['提示', false, '取消', '退出', 0]);
  pass(600);
  tap(dialog.getChildByName('mask'));
  expect(log.closed).toEqual([]);
  ask({ title: '购买' });
  expect(look()).toEqual(['购买', true, '取消', '确定', 130]);
  tap(dialog.getChildByName('mask'));
  expect(log.closed).toEqual(['aletNormalUi']);
});

it('what the player must agree to comes back after a question that took its place', () => {
  const goOn = vi.fn();
  ask({ str: 'kicked', isSingle: true, isEmptyClose: true, backFun: goOn });
  ask({ str: 'quit?' });
  tap(dialog.noBtn);
  expect([dialog.descLabel.text, log.closed]).toEqual(['kicked', []]);
  tap(dialog.okBtn);
  expect(log.closed).toEqual(['aletNormalUi']);
  expect(goOn).toHaveBeenCalledOnce();
});

it('only the consent to the latest question is told, once the dialog has closed', () => {
  const told: string[] = [];
  for (const name of ['first', 'second']) ask({ backFun: () => told.push(name, ...log.closed) });
  tap(dialog.noBtn);
  expect(told).toEqual([]);
  log.closed.length = 0;
  tap(dialog.okBtn);
  expect(told).toEqual(['second', 'aletNormalUi']);
});

it('a question that reads otherwise by now is asked again, and so is one that could not be fulfilled yet', () => {
  let price = 50;
  let isFree = false;
  const paid: number[] = [];
  const buy = (): void => ask({ str: `${price}`, again: buy, backFun: () => isFree && paid.push(price) });
  const agree = () => {
    tap(dialog.okBtn);
    return [dialog.descLabel.text, log.opened.splice(0).length, ...paid];
  };
  buy();
  expect(agree()).toEqual(['50', 2]);
  isFree = true;
  price = 100;
  expect([agree(), agree()]).toEqual([
    ['100', 1],
    ['100', 0, 100],
  ]);
});
