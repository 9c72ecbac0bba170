import { taxesMessages } from '../activities/taxes/taxesMessages';
import { cityMessages } from '../mainscreen/city/cityMessages';
import { guideMessages } from '../mainscreen/guide/guideMessages';
import { surveyMessages } from '../mainscreen/survey/surveyMessages';
import { connectionMessages } from '../net/connectionMessages';
import type { MessageSet } from '../net/schema';
import { gmMessages } from '../platform/gm/gmMessages';
import { vipMessages } from '../payments/vip/vipMessages';
import { loginMessages } from '../platform/loginMessages';
import { bagMessages } from '../player/bag/bagMessages';
import { roleMessages } from '../player/role/roleMessages';
import { chatMessages } from '../social/chat/chatMessages';
import { friendMessages } from '../social/friends/friendMessages';

/** The messages of every feature; the sandbox's server speaks the same ones. */
export const messageSets: MessageSet[] = [
  connectionMessages,
  loginMessages,
  gmMessages,
  roleMessages,
  bagMessages,
  friendMessages,
  cityMessages,
  guideMessages,
  surveyMessages,
  chatMessages,
  taxesMessages,
  vipMessages,
];
