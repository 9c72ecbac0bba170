import { expect, it } from 'vitest';
import { messageWith, receive, useGame } from '../../../../test/game';
import { useTime } from '../../../../test/time';
import { tap, useViews } from '../../../../test/views';
import { ViewConst } from '../../../core/views/ViewConst';
import type { Group } from '../../../engine/ui/Group';
import { CityCtrl } from '../city/CityCtrl';
import type { SelectItem } from './SelectItem';
import { SurveyCtrl } from './SurveyCtrl';
import { surveyMessages } from './surveyMessages';
import { SurveyUi } from './SurveyUi';

const survey = SurveyCtrl.getInstance();
const log = useGame({}, survey, CityCtrl.getInstance());
const views = useViews();
const pass = useTime();

const state = (open: number, status: number) => receive(11141, { open, status, start_time: 0, end_time: 0 });
const choice = (id: number, specific_type: number, must: number, option: string) => ({
  ...messageWith(surveyMessages.recv[11142].answer_list[0], { id, specific_type, must, option }),
  topic_type: 1,
});

it('waits in town until its reward has been fetched', () => {
  const shown = [
    [1, 0],
    [1, 1],
    [1, 2],
    [0, 0],
  ].map(([open, status]) => {
    state(open, status);
    return survey.getOpenStatus();
  });
  expect(shown).toEqual([true, true, false, false]);
});

it('asks question after question and sends one answer to each', () => {
  state(1, 0);
  const view = views.show(SurveyUi, ViewConst.surveyUi);
  const press = (button: Group) => {
    tap(button);
    pass(500);
  };
  const choose = (list: Group, ...places: number[]) => {
    for (const i of places) tap((list.children[i] as SelectItem).group);
  };
  const many = [5, 2, 7, 8].map((id) => `{${id},"option ${id}\\r"}`).join(',');
  const text = { ...choice(5, 0, 1, ''), topic_type: 2 };
  const unknown = { ...choice(3, 0, 1, ''), topic_type: 4 };
  const questions = [unknown, choice(1, 1, 0, '{3,"one, two"}'), choice(2, 3, 1, many), choice(4, 2, 1, ''), text];
  const questionnaire = messageWith(surveyMessages.recv[11142], { answer_list: questions });
  receive(11142, questionnaire);

  press(view.startBtn);
  expect((view.singleGroup.children[0] as SelectItem).list).toEqual(['3', 'one']);
  press(view.nextBtn);
  press(view.nextBtn1);
  expect(log.tips.splice(0)).toEqual(['主公大人你还没选择答案呢~']);
  choose(view.manyGroup, 1, 0, 2, 3, 2);
  expect(log.tips.splice(0)).toEqual(['只能选择三个哦~']);
  press(view.nextBtn1);
  press(view.nextBtn2);
  expect(log.tips.splice(0)).toEqual(['主公大人你还没填写答案呢~']);

  view.manifestoTextDisplay.text = 'first';
  press(view.nextBtn2);
  receive(11143, { res: 0, msg: 'refused' });
  // The connection was lost, and the open window has asked anew.
  receive(11142, questionnaire);
  expect(view.writeGroup.visible).toBe(true);
  view.manifestoTextDisplay.text = 'second';
  press(view.nextBtn2);
  const [, last] = log.sent.filter(([id]) => id === 11143).map(([, data]) => data);
  expect(last).toEqual({
    list: [
      { option_id: 1, type: 1, option: '' },
      { option_id: 2, type: 3, option: '5,2' },
      { option_id: 5, type: 0, option: 'second' },
    ],
  });
  expect(view.endGroup.visible).toBe(false);
  receive(11143, { res: 1, msg: '' });
  expect(view.endGroup.visible).toBe(true);

  const again = views.show(SurveyUi, ViewConst.surveyUi);
  state(1, 1);
  receive(11142, questionnaire);
  expect(again.endGroup.visible).toBe(true);
});
