/*
 * Checks how a Price and a Button beside it follow the player's coins when only refusedWhen links
 * them. One test walks through the states in order: nothing asked, enough, one coin short, written
 * in full, hidden. Each step builds on the state that the last one left, so their order matters.
 */
import { expect, it } from 'vitest';
import { useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap } from '../../../test/views';
import { RoleInfo } from '../../common/global/RoleInfo';
import { Node } from '../../engine/display/Node';
import { Stage } from '../../engine/display/Stage';
import { Touch } from '../../engine/events/TouchEvent';
import { Button } from '../../engine/ui/Button';
import { Group } from '../../engine/ui/Group';
import { PropsConst } from '../items/PropsConst';
import { RoleCtrl } from '../role/RoleCtrl';
import { Price } from './Price';

useGame({});
const pass = useTime();

it('a price turns red and its button grey by themselves while the player has too little, and the button still answers', () => {
  const stage = new Stage();
  const role = (RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { coin: 9_988_000 }));
  const [cost, button, group] = [new Price(), new Button(), new Group()];
  let taps = 0;
  Object.assign(button, { look: { up: 'gold', disabled: 'grey' } });
  button.refusedWhen = () => cost.isShort;
  button.addEventListener(Touch.tap, () => taps++);
  for (const part of [group, button]) stage.addChild<Node>(part);
  group.addChild(cost);
  cost.showsOwned = true;
  // What the server hasn't told yet isn't free.
  pass(16);
  // Until ask is called the owned count is NaN, and Object.is finds it equal to the last one, so
  // no text is written.
  expect(cost.text).toBe('');
  cost.ask(140_000, PropsConst.BASE_ID_ICON);
  // Lets a tick pass first: a changed purse is noticed only when the ticker runs compare.
  const seen = () => {
    pass(16);
    return [cost.text, button.background.source];
  };
  expect(seen()).toEqual(['998万/140000', 'gold']);
  const { colour } = cost.runs[0];
  role.coin = 139_999;
  expect(seen()).toEqual(['13万/140000', 'grey']);
  expect(cost.runs[0].colour).not.toBe(colour);
  tap(button);
  expect(taps).toBe(1);
  cost.ownedInFull = true;
  cost.ask(140_000, PropsConst.BASE_ID_ICON);
  // No tick is needed here, as ask compares at once. It also forgets the last count; the new flag
  // alone would change nothing while the coins stay at 139999.
  expect(cost.text).toBe('139999/140000');
  // What costs nothing now doesn't show its price.
  group.visible = false;
  // The coins are still too few, but isShort looks up through the parents and is false below a
  // hidden group. The button stands outside that group.
  expect(seen()[1]).toBe('gold');
});
