/*
 * Runs a questionnaire that takes a player from open to answered to finished, one step at a time.
 * The client fetches the questions, sends its answers in one list, and then asks for the reward;
 * the status kept for the player decides which of these requests is accepted. An incomplete list
 * leaves the status as it was, so he can try again.
 */
import { ESpecificType, ESurveyStatus, ETopicType } from '../../../src/features/mainscreen/survey/SurveyConst';
import type { SurveyAnswer } from '../../../src/features/mainscreen/survey/SurveyCtrl';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { SURVEY_REWARDS, TOPICS } from '../../world/survey';
import { answerTo } from '../answers';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give } from '../wealth';

const MOST_CHOICES = 3;
const LONGEST_TEXT = 200;
const A_DAY = 86_400;

/** How far a player is with the questionnaire. */
const survey = partOf(() => ({ status: ESurveyStatus.open }));

/**
 * The end is a day from the moment of asking, so it moves along with the clock.
 */
const times = ({ world, role }: Player) => ({ start_time: world.openedAt(role.zone_id), end_time: world.now() + A_DAY });
const tell = (player: Player) => player.send(11141, { open: 1, ...times(player), status: survey(player).status });

/** Options count from 1, and so do the questions. */
const optionsOf = (options: readonly string[]) => options.map((text, i) => `{${i + 1},"${text}"}`).join(',');

/** An answer to every question, each once, with options that exist. */
function isComplete(answers: readonly SurveyAnswer[]): boolean {
  // Equal length together with a match for each question leaves no room for a doubled or foreign
  // id.
  return (
    answers.length === TOPICS.length &&
    TOPICS.every(({ topic_type, specific_type, must, options }, i) => {
      const answer = answers.find(({ option_id }) => option_id === i + 1);
      if (!answer || answer.type !== specific_type) return false;
      // Empty answers are settled before the split, because splitting an empty text gives one
      // empty choice, which would fail even where the question is optional.
      if (!answer.option) return !must;
      if (topic_type === ETopicType.text) return answer.option.length <= LONGEST_TEXT;
      const chosen = answer.option.split(',');
      const most = specific_type === ESpecificType.many ? MOST_CHOICES : 1;
      // Choices are checked as text: "1,1" shrinks to a set of one and fails, and "0" looks up
      // index -1, where there is nothing.
      return chosen.length <= most && new Set(chosen).size === chosen.length && chosen.every((id) => options[Number(id) - 1]);
    })
  );
}

/** The questionnaire that is open, for each player once. */
export const feature: ServerFeature = {
  replies: {
    11141: tell,

    11142: (player) =>
      player.send(11142, {
        id: 1,
        title: '问卷调查',
        memo: '',
        ...times(player),
        rewards: SURVEY_REWARDS.map((reward) => ({ ...reward, bind: 1 })),
        answer_list: TOPICS.map(({ must, options, ...topic }, i) => ({
          ...topic,
          id: i + 1,
          sort: i + 1,
          must: must ? 1 : 0,
          option: optionsOf(options),
          jump: 0,
          topic: 0,
          option_list: '',
        })),
      }),

    11143(player, { list }) {
      const state = survey(player);
      const isAccepted = state.status === ESurveyStatus.open && isComplete(list);
      if (isAccepted) state.status = ESurveyStatus.answered;
      player.send(11143, answerTo(isAccepted ? undefined : '问卷尚未答完'));
      // Else the window, opened again, would ask from the beginning.
      if (isAccepted) tell(player);
    },

    11144(player) {
      const state = survey(player);
      const isDue = state.status === ESurveyStatus.answered;
      if (isDue) {
        // Moving the status on is what makes a second request fail.
        state.status = ESurveyStatus.finished;
        give(player, SURVEY_REWARDS, ENoticeKind.popup);
      }
      player.send(11144, answerTo(isDue ? undefined : '奖励已经领取'));
    },
  },
};
