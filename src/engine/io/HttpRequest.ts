export interface HttpHandlers {
  completed(text: string): void;
  failed(): void;
}

/** An answer that takes longer has failed. */
const TIME_OUT = 15_000;

/** One HTTP request for text; sending it again repeats it. */
export class HttpRequest {
  constructor(
    readonly method: 'GET' | 'POST',
    readonly url: string,
    private readonly headers: Record<string, string>,
    private readonly body: string | undefined,
    private readonly handlers: HttpHandlers,
  ) {}

  send(): void {
    const { method, url, headers, body } = this;
    const abort = new AbortController();
    // Older iPhones know no AbortSignal.timeout.
    setTimeout(() => abort.abort(), TIME_OUT);
    fetch(url, { method, headers, body: body || undefined, signal: abort.signal })
      .then(async (answer) => {
        if (!answer.ok) throw new Error(String(answer.status));
        return answer.text();
      })
      .then(
        (text) => this.handlers.completed(text),
        () => this.handlers.failed(),
      );
  }
}
