import { expect, it } from 'vitest';
import { receive, useGame } from '../../test/game';
import { CtrlBase } from '../core/CtrlBase';
import { GProtoRecvMsg, type RecvSchemas } from '../net/schema';
import './game';

/** A few of each kind, and those that lie next to each other and differ. */
const AGREE_WITH_1 = [
  ...[11062, 11068, 11073, 11082, 11083, 11804, 12111, 12302, 12304, 12307, 14103, 18003, 18057],
  ...[19012, 19064, 19103, 19156, 30102, 30119, 31002, 31104],
];
const REFUSE_WITH_0 = [11070, 11092, 11812, 12112, 12403, 14202, 19126, 19131, 20005, 30111, 30301, 30504, 30702];
const IDS = [...AGREE_WITH_1, ...REFUSE_WITH_0] as 30702[];

class Listener extends CtrlBase {
  readonly agreed: string[] = [];

  override registerNetListener(): void {
    for (const id of IDS) this.onReply(id, ({ res }) => this.agreed.push(`${id} ${res}`));
  }
}

const listener = new Listener();
const log = useGame({}, listener);

it('an answer says by its message what counts as a refusal: that floats its text and changes nothing', () => {
  expect(IDS.filter((id) => !GProtoRecvMsg.get(id)?.some(({ name }) => name === 'res'))).toEqual([]);
  for (const id of IDS) {
    for (const res of [0, 1, 2]) receive(id as keyof RecvSchemas, { res, msg: `${id} ${res}` } as never);
  }
  expect(listener.agreed).toEqual(IDS.flatMap((id) => [`${id} 1`, ...(REFUSE_WITH_0.includes(id) ? [`${id} 2`] : [])]));
  expect(log.tips).toEqual(IDS.flatMap((id) => [`${id} 0`, ...(AGREE_WITH_1.includes(id) ? [`${id} 2`] : [])]));
});
