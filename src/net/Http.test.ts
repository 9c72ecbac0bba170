import { beforeEach, describe, expect, it, vi } from 'vitest';
import { collectErrors } from '../../test/errors';
import { Http, HttpConst } from './Http';

const { EHPostType } = HttpConst;
const errors = collectErrors();
/** What the servers answer, one after the other; nothing is a line that breaks. */
let answers: (Response | undefined)[];
let asked: string[];
let heard: unknown[];

beforeEach(() => {
  [answers, asked, heard] = [[], [], []];
  vi.stubGlobal('fetch', async (url: string, { method, headers, body }: RequestInit) => {
    const { 'Cache-Control': cache, 'Content-Type': type } = headers as Record<string, string>;
    asked.push([method, url, cache, type, body].filter(Boolean).join(' '));
    const answer = answers.shift();
    if (!answer) throw new Error('broken');
    return answer;
  });
  return () => vi.unstubAllGlobals();
});

const caller = {
  name: 'caller',
  done(...texts: unknown[]) {
    heard.push([this.name, ...texts]);
  },
  failed(...texts: unknown[]) {
    heard.push([this.name, 'failed', ...texts]);
  },
};
const { done, failed } = caller;
const settle = () => new Promise((wait) => setTimeout(wait, 5));

describe('a request over HTTP', () => {
  it.each<[string, (Response | undefined)[], number, unknown, number]>([
    ['gives the text', [new Response('text')], 3, ['caller', 'text'], 1],
    ['gives nothing for an empty answer', [new Response('')], 3, ['caller'], 1],
    ['fails once all attempts have', [undefined, new Response('', { status: 500 })], 2, ['caller', 'failed'], 2],
    ['is tried again until it succeeds', [undefined, undefined, new Response('late')], 3, ['caller', 'late'], 3],
    ['is tried at least once', [undefined], 0, ['caller', 'failed'], 1],
  ])('%s', async (_, given, times, expected, attempts) => {
    answers = given;
    Http.getInstance().httpGet('http://a.test/list?', times, done, failed, caller);
    await settle();
    expect([heard, asked]).toEqual([[expected], Array(attempts).fill('GET http://a.test/list? no-cache')]);
  });

  it('posts the same body each time', async () => {
    answers = [undefined, new Response('ok')];
    const http = Http.getInstance();
    http.httpPost('http://a.test/', 2, EHPostType.text, '{"a":1}', done, failed, caller);
    await settle();
    http.httpPost('http://a.test/', 1, EHPostType.kvalue, 'a=1');
    await settle();
    const sent = 'POST http://a.test/ no-cache text/plain {"a":1}';
    expect(asked).toEqual([sent, sent, 'POST http://a.test/ no-cache application/x-www-form-urlencoded a=1']);
  });

  it('needs an address, and survives what its caller does with the answer', async () => {
    answers = [new Response('1')];
    Http.getInstance().httpGet('', 3, done, failed, caller);
    Http.getInstance().httpGet('http://a.test/', 1, () => {
      throw new Error('a fault of a feature');
    });
    await settle();
    expect([asked.length, heard, errors]).toEqual([1, [], ['an HTTP answer: a fault of a feature']]);
  });
});
