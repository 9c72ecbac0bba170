import { createHash } from 'node:crypto';
import { strFromU8, unzipSync } from 'fflate';
import { EPlatformId } from '../../src/platform/PlatformConst';
import { EUpdateCode, type PatchInfo } from '../../src/platform/update/UpdateConst';
import type { AccountService } from './AccountService';

export interface ShellMessage {
  evtName: string;
  [member: string]: unknown;
}

const DEVICE = {
  channelId: '0',
  deviceNum: 'sandbox-1',
  deviceType: 'Paper & Ink',
  deviceOS: '14',
  telephoneNet: '',
  connectWay: 'wifi',
  stageSize: '720*1280',
  ipAddress: '127.0.0.1',
  packageName: 'sandbox.app',
};

async function download(url: string): Promise<Uint8Array | undefined> {
  const answer = await fetch(url).catch(() => undefined);
  return answer?.ok ? new Uint8Array(await answer.arrayBuffer()) : undefined;
}

/** Channels put the store's own id in front and ours among the rest. */
const chargeOf = ({ extension, productId }: ShellMessage): number =>
  Number(typeof extension === 'string' ? Buffer.from(extension, 'base64').toString().split('$$')[6] : productId);

/** These never ask for the notch. */
const UNASKED: string[] = [EPlatformId.VANTOR_PF, EPlatformId.VR_TEST_PF];

/** The app around the client: runs the SDK, fetches patches, and does what the client tells it. */
export class Shell {
  /** Everything that the client has said. */
  readonly heard: ShellMessage[] = [];
  /** What the patches have brought, by path. */
  readonly files = new Map<string, string>();
  /** Who the SDK logs in; nobody when the player closes its window. */
  user: string | undefined = 'liubei';
  /** The next download breaks off. */
  breaksOff = false;
  hasQuit = false;
  /** Money has changed hands; the game server gives the goods. */
  onPaid: (roleId: string, chargeId: number) => void = () => {};
  private tell: ((message: string) => void) | undefined;

  constructor(
    private readonly platform: string,
    private readonly accounts: AccountService,
  ) {}

  /** A client has started. */
  connect(tell: (message: string) => void): void {
    this.tell = tell;
  }

  send(evtName: string, members: object = {}): void {
    this.tell?.(JSON.stringify({ evtName, ...members }));
  }

  said(evtName: string): ShellMessage[] {
    return this.heard.filter((message) => message.evtName === evtName);
  }

  async receive(message: ShellMessage): Promise<void> {
    this.heard.push(message);
    const { evtName } = message;
    switch (evtName) {
      case 'login':
      case 'switchAccount':
        this.send(evtName, this.login());
        break;
      case 'deviceInfo':
        this.send(evtName, DEVICE);
        if (UNASKED.includes(this.platform)) this.send('hairSize', { isNormal: true, height: 0 });
        break;
      case 'activeDevice':
        this.send(evtName, DEVICE);
        break;
      case 'hairSize':
        this.send(evtName, { isNormal: true, height: 0 });
        break;
      case 'clearDir':
        this.files.clear();
        this.send(evtName, { isSuccess: true, isReload: false });
        break;
      case 'updateZip':
        await this.update(message.updateInfo as PatchInfo[], String(message.patchUrl));
        break;
      case 'gameQuit':
        this.hasQuit = true;
        break;
      case 'pay':
        this.onPaid(String(message.roleID), chargeOf(message));
        this.send(evtName);
        break;
      case 'logout':
      case 'quit':
      case 'switchClient':
        this.send(evtName);
        break;
    }
  }

  private login() {
    const { user } = this;
    if (!user) return { isSuccess: false };
    return {
      isSuccess: true,
      uid: user,
      token: this.accounts.issueToken(user),
      channelId: DEVICE.channelId,
      timestamp: Math.floor(Date.now() / 1000),
      sign: '',
    };
  }

  private async update(patches: PatchInfo[], patchUrl: string): Promise<void> {
    const report = (code: EUpdateCode, params?: string | number) =>
      this.send('updateZip', { code, ...(params !== undefined && { params: String(params) }) });
    const archives: Uint8Array[] = [];
    for (const { version, time, size, digest } of patches) {
      const archive = await download(`${patchUrl}${version}/${time}/patch.zip`);
      if (!archive) {
        report(EUpdateCode.patchMiss);
        return;
      }
      report(EUpdateCode.patchDownSize, Math.floor(archive.length / 2));
      if (this.breaksOff) {
        this.breaksOff = false;
        report(EUpdateCode.netDisconnect);
        return;
      }
      report(EUpdateCode.patchDownSize, Math.ceil(archive.length / 2));
      if (archive.length !== size || createHash('sha256').update(archive).digest('hex') !== digest) {
        report(EUpdateCode.patchSizeErr);
        return;
      }
      archives.push(archive);
    }
    report(EUpdateCode.startCompess);
    for (const [i, archive] of archives.entries()) {
      for (const [path, content] of Object.entries(unzipSync(archive))) {
        // Nothing is written outside the folder of the patches.
        if (path.startsWith('/') || path.split('/').includes('..')) {
          report(EUpdateCode.patchException);
          return;
        }
        this.files.set(path, strFromU8(content));
        report(EUpdateCode.compessFile);
      }
      report(EUpdateCode.compessSuccess, patches[i].version);
    }
    report(EUpdateCode.updateSucess);
  }
}
