/*
 * Checks that the window for a feature's rules lays out its sections and replaces them on the next
 * call. It runs through TipsCtrl.showRules with the real view, so event, markup and layout are
 * tested together.
 */
import { expect, it } from 'vitest';
import { useGame } from '../../../test/game';
import { useViews } from '../../../test/views';
import { ViewConst } from '../../core/views/ViewConst';
import { EndlessTrialDescUi } from './EndlessTrialDescUi';
import type { EndlessTrialDescUiItemRenderer } from './EndlessTrialDescUiItemRenderer';
import { TipsCtrl } from './TipsCtrl';

useGame({});
const views = useViews();

it('the rules of a feature stand one below the other, and those of the next take their place', () => {
  const window = views.show(EndlessTrialDescUi, ViewConst.endlessTrialDescUi);
  const rows = () => {
    // Heights and positions are read right after the data is set, so the layout has to be forced
    // first.
    window.stage!.validateNow();
    return (window.descList.children as EndlessTrialDescUiItemRenderer[]).filter(({ visible }) => visible);
  };
  const tips = TipsCtrl.getInstance();
  const desc = '一\n<font color="#448822">二</font>\n三';
  tips.showRules([
    { title: '玩法', desc },
    { title: '奖励', desc: '四' },
  ]);
  const [first, second] = rows();
  expect(second.y).toBeGreaterThan(first.y + first.descTxt.y + first.descTxt.height);
  // The first run is the text before the font tag, so the coloured part has index 1.
  expect(first.descTxt.runs[1]).toMatchObject({ text: '二', colour: '#448822' });
  tips.showRules([{ title: '其他', desc: '五' }]);
  // Going from two sections to one must leave one visible row; rows that are merely hidden don't
  // count.
  expect(rows().map(({ titleTxt, descTxt }) => titleTxt.text + descTxt.text)).toEqual(['其他五']);
});
