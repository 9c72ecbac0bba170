import { ViewConst } from '../../core/views/ViewConst';
import { ChatChannel } from '../../player/chat/MsgEumn';
import type { GameFeature } from '../../player/main/doors';
import { ChatCtrl } from './ChatCtrl';
import { chatMessages } from './chatMessages';
import { ChatUi } from './ChatUi';

const { World, MixWorld, Guild } = ChatChannel;

/** Whoever talked to other servers last goes on there. */
const talksAbroad = () => ChatCtrl.getInstance().getCurlModel().curChannel === MixWorld;

export const feature: GameFeature = {
  controllers: { ChatCtrl },
  messages: [chatMessages],
  views: { [ViewConst.chatUi]: ChatUi },
  doors: {
    ways: { 46: () => ChatCtrl.getInstance().openChatMainUi() },
    sparShares: {
      world: {
        label: () => (talksAbroad() ? '跨服分享' : '世界分享'),
        share: (one, other) => ChatCtrl.getInstance().shareSpar(talksAbroad() ? MixWorld : World, one, other),
      },
      guild: {
        label: () => '军团分享',
        isRefused: () => !ChatCtrl.getInstance().getCurlModel().hasGuild,
        share: (one, other) => ChatCtrl.getInstance().shareSpar(Guild, one, other),
      },
    },
  },
};
