import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { AdventureConst } from './AdventureConst';
import type { AdventureCtrl } from './AdventureCtrl';
import type { AdventureBoardData, AdventureGridData } from './adventureRecords';
import type { AdventureAnswerAward } from './encounterRecords';

const QUESTIONS = 3;
const STAKES = { money1: 50_000, money2: 200_000, money3: 50, money4: 200 };
/** Marks, hands, stakes and the wheel. */
const SHEET = 'adventure2.json';
export const QUIZ_PICTURE = 'adventure/dh_bg_dt.png';
/** So many replies have their places: to who talks, and to strangers. */
const REPLIES = { talk: 3, event: 2 };
const TALK_PICTURE = 'adventure/dh_bg_dh1.png';
/** Where strangers wait, by the slab's picture: by a fire, or else before a closed gate. */
const BEGGAR = 15;
const EVENT_PICTURES = { beggar: 'adventure/dh_bg_qg.png', gate: 'adventure/dh_bg_sm.png' };
/** The place of these pictures in their windows. */
export const SCENE = { x: 20, y: 88, width: 620, height: 320 };
export const WHEEL_PICTURE = 'adventure/dh_bg_zp.png';

const close = (view: string) => ViewMgr.getInstance().closeView(view);

/** What so many right answers bring, as the server writes it: `[{1,[{16,300},{4,20000}]},{2,…}]`. */
export function getAnswerRwardList(rule: string, right: number): AdventureAnswerAward[] {
  const group = rule.match(/\{\d+,\[[^\]]*\]\}/g)?.find((text) => parseInt(text.slice(1)) === right) ?? '';
  return [...group.matchAll(/\{(\d+),(\d+)\}/g)].map(([, id, count]) => ({ base_id: Number(id), quantity: Number(count) }));
}

/** Who asks, wants something or plays under the slabs. What comes of it the server decides. */
export class Encounters {
  /** Where the player has gone last. */
  private slab = 0;
  private can_answer = false;
  /** A riddle is on its way. */
  private isAsked = false;

  constructor(
    private readonly tomb: AdventureCtrl,
    private readonly board: () => AdventureBoardData | undefined,
  ) {}

  clear(): void {
    this.slab = 0;
    this.can_answer = this.isAsked = false;
  }

  /** A tap on the slab. */
  meet({ id, etype }: AdventureGridData): void {
    this.slab = id;
    if (etype === AdventureConst.EVENT_TYPE_9 || etype === AdventureConst.EVENT_TYPE_10) this.openEnterUi();
    else if (etype === AdventureConst.EVENT_TYPE_14 || etype === AdventureConst.EVENT_TYPE_15)
      this.tomb.askToShow(NProtoNum.S11072, { grid_id: id });
    else if (etype === AdventureConst.EVENT_TYPE_17) this.openAdventureBoxUi(id);
    else if (etype === AdventureConst.EVENT_TYPE_22) this.openAdventureMorraUi(id);
    else if (etype === AdventureConst.EVENT_TYPE_25) this.tomb.askToShow(NProtoNum.S11091, { grid_id: id });
  }

  /** The board is told anew. The last answer to a riddle may have been lost with the connection. */
  dropLost(): void {
    if (this.board()?.grid_list.find(({ id }) => id === this.slab)?.is_fin) this.closeAnswerQuestionUi();
  }

  // ---- Riddles

  private openEnterUi(): void {
    ViewMgr.getInstance().showView(ViewConst.adventureEnterUi, [QUIZ_PICTURE]);
  }

  openAnswerQuestionUi(): void {
    ViewMgr.getInstance().showView(ViewConst.adventureAnswerUi, [SHEET]);
    close(ViewConst.adventureEnterUi);
  }

  closeAnswerQuestionUi(): void {
    close(ViewConst.adventureAnswerUi);
  }

  send11069(): void {
    this.isAsked = true;
    NetMgr.getInstance().sendMsg(NProtoNum.S11069, { grid_id: this.slab });
  }

  receiveQuestion({ grid_id, index, correct, desc, rule, ...options }: Received<11069>): void {
    this.can_answer = true;
    this.isAsked = false;
    const { option1, option2, option3, option4 } = options;
    this.tomb.sendEvent(AdventureConst.SET_ADVENTURE_ANSWER_UI_DATA, {
      grid_id,
      txt: desc,
      answerList: [option1, option2, option3, option4].map((base_id, i) => ({ grid_id, base_id, index: i + 1 })),
      curIndex: index,
      maxIndex: QUESTIONS,
      curAward: getAnswerRwardList(rule, correct),
      allAward: getAnswerRwardList(rule, QUESTIONS),
    });
  }

  /** The tomb refuses something without saying what: a riddle that was asked for doesn't come any more. */
  refused(): void {
    if (this.isAsked) this.closeAnswerQuestionUi();
    this.isAsked = false;
  }

  /** One answer to each question. */
  send11070(grid_id: number, answer: number): void {
    if (!this.can_answer) return;
    this.can_answer = false;
    NetMgr.getInstance().sendOnce(NProtoNum.S11070, { grid_id, answer });
  }

  // ---- Who wants something

  receiveTalk(data: Received<11072>): void {
    const slab = this.board()?.grid_list.find(({ id }) => id === data.grid_id);
    const isTalk = slab?.etype === AdventureConst.EVENT_TYPE_14;
    if (!isTalk && slab?.etype !== AdventureConst.EVENT_TYPE_15) return;
    const { beggar, gate } = EVENT_PICTURES;
    const picture = isTalk ? TALK_PICTURE : slab.iconKey === BEGGAR ? beggar : gate;
    const list = data.list.slice(0, 1 + (isTalk ? REPLIES.talk : REPLIES.event));
    ViewMgr.getInstance().showView(isTalk ? ViewConst.adventureTalkUi : ViewConst.adventureEventUi, [picture], () =>
      this.tomb.sendEvent(AdventureConst.SET_ADVENTURE_TALK_DATA, { picture, data: { ...data, list } }),
    );
  }

  send11073(grid_id: number, index: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11073, { grid_id, index });
  }

  private openAdventureBoxUi(slab: number): void {
    this.tomb.openWith(ViewConst.adventureBoxUi, AdventureConst.SET_ADVENTURE_BOX_DATA, slab);
  }

  openChest(grid_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11063, { grid_id });
  }

  // ---- Games of chance

  private openAdventureMorraUi(id: number): void {
    ViewMgr.getInstance().showView(ViewConst.adventureMorraUi, [SHEET], () =>
      this.tomb.sendEvent(AdventureConst.SET_ADVENTURE_MORRA_UI_DATA, { ...STAKES, id }),
    );
  }

  closeAdventureMorraUi(): void {
    close(ViewConst.adventureMorraUi);
  }

  send11074(grid_id: number, bet: number, guess: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11074, { grid_id, bet, guess });
  }

  receiveWheel({ grid_id, eid, lottery_list }: Received<11091>): void {
    const list = lottery_list
      .map(({ item_bid, pos, num }) => ({ base_id: item_bid, pos, num }))
      .sort((one, other) => one.pos - other.pos);
    ViewMgr.getInstance().showView(ViewConst.adventureLotteryUi, [SHEET, WHEEL_PICTURE], () =>
      this.tomb.sendEvent(AdventureConst.SET_ADVENTURE_LOTTERY_UI_DATA, { id: grid_id, eid, list }),
    );
  }

  /** The wheel is gone, or was gone before the prize came. */
  showPrize(): void {
    if (!ViewMgr.getInstance().viewIsVisible(ViewConst.adventureLotteryUi)) BackpackCtrl.getInstance().showAdventureReward();
  }

  send11092(grid_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11092, { grid_id });
  }
}
