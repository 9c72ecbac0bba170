import { WarlordsEndTipsUi, WarlordsStartTipsUi } from './notices';
import { WarlordsAwardRankUi } from './WarlordsAwardRankUi';
import { WarlordsContestSelectUi } from './WarlordsContestSelectUi';
import { WarlordsContestVedioUi } from './WarlordsContestVedioUi';
import { WarlordsKfCtrl } from './WarlordsKfCtrl';
import { WarlordsLatelyInfoUi } from './WarlordsLatelyInfoUi';

/** The windows of the server's own tournament, for the one of several servers. */
export class WarlordsKfContestSelectUi extends WarlordsContestSelectUi {
  constructor() {
    super(WarlordsKfCtrl.getInstance());
  }
}
export class WarlordsKfAwardRankUi extends WarlordsAwardRankUi {
  constructor() {
    super(WarlordsKfCtrl.getInstance());
  }
}
export class WarlordsKfContestVedioUi extends WarlordsContestVedioUi {
  constructor() {
    super(WarlordsKfCtrl.getInstance());
  }
}
export class WarlordsKfLatelyInfoUi extends WarlordsLatelyInfoUi {
  constructor() {
    super(WarlordsKfCtrl.getInstance());
  }
}
export class WarlordsKfStartTipsUi extends WarlordsStartTipsUi {
  constructor() {
    super(WarlordsKfCtrl.getInstance());
  }
}
export class WarlordsKfEndTipsUi extends WarlordsEndTipsUi {
  constructor() {
    super(WarlordsKfCtrl.getInstance());
  }
}
