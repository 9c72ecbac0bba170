import type { Feature } from '../core/features';
import { ViewConst } from '../core/views/ViewConst';
import { connectionMessages } from '../net/connectionMessages';
import { DisconnectUi } from './DisconnectUi';
import { LoadUi } from './LoadUi';
import { LoginBgUi } from './LoginBgUi';
import { LoginCtrl } from './LoginCtrl';
import { loginMessages } from './loginMessages';
import { LoginUi } from './LoginUi';
import { NoticeSystemUi } from './notice/NoticeSystemUi';
import { ReconnectUi } from './ReconnectUi';
import { SelectServerUi } from './SelectServerUi';
import { ServerListUi } from './ServerListUi';
import { UpdateUi } from './update/UpdateUi';

export const feature: Feature = {
  controllers: { LoginCtrl },
  messages: [connectionMessages, loginMessages],
  views: {
    [ViewConst.loginBgUi]: LoginBgUi,
    [ViewConst.loginUi]: LoginUi,
    [ViewConst.loadUi]: LoadUi,
    [ViewConst.noticeSystemUi]: NoticeSystemUi,
    [ViewConst.selectServerUi]: SelectServerUi,
    [ViewConst.serverListUi]: ServerListUi,
    [ViewConst.updateUi]: UpdateUi,
    [ViewConst.disconnectUi]: DisconnectUi,
    [ViewConst.reconnectUi]: ReconnectUi,
  },
};
