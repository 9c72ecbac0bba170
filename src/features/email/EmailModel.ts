import { ModelBase } from '../../core/ModelBase';
import { int64 } from '../../net/int64';
import type { Received } from '../../net/received';
import type { Payload } from '../../net/schema';
import { EmailConst } from './EmailConst';
import type { mailSchema } from './emailMessages';

export type MailEntry = Payload<typeof mailSchema>;
type Ids = readonly { id: int64 }[];

export const hasGoods = ({ assets, items }: MailEntry): boolean => assets.length + items.length > 0;
export const canEmpty = (mail: MailEntry): boolean => hasGoods(mail) && !mail.attach_status;

/** What lies in a letter: goods first, then money. */
export const goodsIn = ({ assets, items }: MailEntry): { base_id: number; quantity: number }[] => [
  ...items,
  ...assets.map(({ type, val }) => ({ base_id: type, quantity: val })),
];

/** The player's letters. */
export class EmailModel extends ModelBase {
  private e_mail_list: MailEntry[] = [];
  /** The letter that is read. */
  selectEmailId = new int64();

  clear(): void {
    this.e_mail_list = [];
  }

  get mails(): readonly MailEntry[] {
    return this.e_mail_list;
  }

  getEmailInfoById(mailId: int64): MailEntry | undefined {
    return this.e_mail_list.find(({ id }) => id.isEqual(mailId));
  }

  getEmailNoReadList(): MailEntry[] {
    return this.e_mail_list.filter(({ status }) => !status);
  }

  getEmailNoGetList(): MailEntry[] {
    return this.e_mail_list.filter(canEmpty);
  }

  /** Nothing in them asks for the player any more. */
  get done(): MailEntry[] {
    return this.e_mail_list.filter((mail) => (hasGoods(mail) ? mail.attach_status : mail.status));
  }

  /** Whether something waits to be read or taken. */
  getRedStatus(): boolean {
    return this.getEmailNoReadList().length + this.getEmailNoGetList().length > 0;
  }

  private named = (ids: Ids) => this.e_mail_list.filter((mail) => ids.some(({ id }) => id.isEqual(mail.id)));

  scmd16000Handler({ sign, mails }: Received<16000>): void {
    this.e_mail_list = sign ? [...this.e_mail_list, ...mails] : mails;
    this.sendEvent(EmailConst.SCMD_16000_HANDLER);
  }

  scmd16003Handler({ ids }: Received<16003>): void {
    const gone = this.named(ids);
    this.e_mail_list = this.e_mail_list.filter((mail) => !gone.includes(mail));
    this.sendEvent(EmailConst.SCMD_16003_HANDLER);
  }

  scmd16005Handler({ id }: Received<16005>): void {
    for (const mail of this.named([{ id }])) Object.assign(mail, { status: 1, attach_status: 1 });
    this.sendEvent(EmailConst.SCMD_16005_HANDLER);
  }

  scmd16006Handler({ ids }: Received<16006>): void {
    for (const mail of this.named(ids)) mail.status = 1;
    this.sendEvent(EmailConst.SCMD_16006_HANDLER);
  }
}
