/*
 * Registers the battle's controller and messages, and tells the controller whenever one of six
 * result views closes.
 */
import type { Feature } from '../core/features';
import { ViewConst } from '../core/views/ViewConst';
import { FightCtrl } from './FightCtrl';
import { fightMessages } from './fightMessages';

const { fightSuccessUi, fightFailUi, exchangSuccessUi, arenaFightSuccessUi, arenaFightFailUi, adventureFailUi } = ViewConst;
const results = [fightSuccessUi, fightFailUi, exchangSuccessUi, arenaFightSuccessUi, arenaFightFailUi, adventureFailUi];

/**
 * The controller is fetched when a view closes, not while this table is built.
 */
export const feature: Feature = {
  controllers: { FightCtrl },
  messages: [fightMessages],
  afterClose: Object.fromEntries(results.map((id) => [id, () => FightCtrl.getInstance().resultClosed()])),
};
