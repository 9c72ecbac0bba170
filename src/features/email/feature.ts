import type { GameFeature } from '../../player/main/doors';
import { EActType } from '../../player/main/NCityConst';
import { EmailCtrl } from './EmailCtrl';
import { emailMessages } from './emailMessages';

export const feature: GameFeature = {
  controllers: { EmailCtrl },
  messages: [emailMessages],
  doors: { acts: { [EActType.email]: () => EmailCtrl.getInstance().openEmailView() } },
};
