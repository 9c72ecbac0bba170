import { contained } from '../engine/errors';
import { HttpRequest } from '../engine/io/HttpRequest';

enum EHPostType {
  text = 0,
  kvalue = 1,
}

export const HttpConst = { EHPostType };

const CONTENT_TYPES: Partial<Record<EHPostType, string>> = {
  [EHPostType.text]: 'text/plain',
  [EHPostType.kvalue]: 'application/x-www-form-urlencoded',
};

/** Gets the answer's text, or nothing when it is empty. */
export type SuccessCallback = (text?: string) => void;

interface WaitInfo {
  request: HttpRequest;
  /** Attempts left, with the one under way. */
  times: number;
  successCb: SuccessCallback | undefined;
  failCb: (() => void) | undefined;
}

const LAST_NUMBER = 100_000;

/** Requests for text over HTTP, tried several times; each ends in exactly one of its callbacks. */
export class Http {
  private static gHttp: Http | undefined;
  private static gIndex = 1;

  static getInstance(): Http {
    return (this.gHttp ??= new Http());
  }

  private readonly m_waitHttpGroup = new Map<number, WaitInfo>();

  httpGet(url: string, times = 1, success?: SuccessCallback, fail?: () => void, target?: object): void {
    this.start('GET', url, times, {}, undefined, success, fail, target);
  }

  httpPost(
    url: string,
    times = 1,
    type = EHPostType.text,
    body?: string,
    success?: SuccessCallback,
    fail?: () => void,
    target?: object,
  ): void {
    const contentType = CONTENT_TYPES[type];
    this.start('POST', url, times, contentType ? { 'Content-Type': contentType } : {}, body, success, fail, target);
  }

  private start(
    method: 'GET' | 'POST',
    url: string,
    times: number,
    headers: Record<string, string>,
    body: string | undefined,
    success: SuccessCallback | undefined,
    fail: (() => void) | undefined,
    target: object | undefined,
  ): void {
    if (!url) return;
    const index = Http.gIndex;
    Http.gIndex = index >= LAST_NUMBER ? 1 : index + 1;
    const request = new HttpRequest(method, url, { 'Cache-Control': 'no-cache', ...headers }, body, {
      completed: (text) => this.onGetComplete(index, text),
      failed: () => this.onGetIOError(index),
    });
    const [successCb, failCb] = [success?.bind(target), fail?.bind(target)];
    this.m_waitHttpGroup.set(index, { request, times: Math.max(times, 1), successCb, failCb });
    request.send();
  }

  private onGetComplete(index: number, text: string): void {
    this.executeInfo(index, ({ successCb }) => (text ? successCb?.(text) : successCb?.()));
  }

  private onGetIOError(index: number): void {
    const info = this.m_waitHttpGroup.get(index);
    if (!info) return;
    info.times--;
    if (info.times > 0) info.request.send();
    else this.executeInfo(index, ({ failCb }) => failCb?.());
  }

  private executeInfo(index: number, deliver: (info: WaitInfo) => void): void {
    const info = this.m_waitHttpGroup.get(index);
    if (!info) return;
    this.m_waitHttpGroup.delete(index);
    contained('an HTTP answer', () => deliver(info));
  }
}
