import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { ENV } from '@/engine/environment/env';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { withoutQuery } from '@/engine/utilities/withoutQuery';

type Envelope = { code: number; msg?: string; data?: unknown };

/** A request that reached the network and waits until the test settles it. */
export class ServerCall {
  isWaiting = true;

  constructor(
    readonly request: InternalAxiosRequestConfig,
    private readonly settle: {
      resolve: (data: unknown) => void;
      reject: (failure: unknown) => void;
    },
  ) {}

  get path() {
    return this.request.url;
  }

  /** A path may be given by its end, and without its query. */
  isTo(path: string): boolean {
    const { url = '' } = this.request;
    return url.endsWith(path) || withoutQuery(url).endsWith(path);
  }

  get body() {
    const { data } = this.request;
    return data === undefined ? undefined : JSON.parse(data).body;
  }

  answer(data?: unknown) {
    this.send({ code: 0, data });
  }

  refuse(envelope: Envelope = { code: 1, msg: 'Refused' }) {
    this.send(envelope);
  }

  /** The connection breaks. */
  loseConnection() {
    this.failOnPhone('Software caused connection abort');
  }

  /** Nothing has come for as long as the application waits. */
  timeOut() {
    this.failOnPhone('timeout');
  }

  /** For an answer without an envelope. */
  send(body: unknown) {
    this.isWaiting = false;
    this.settle.resolve(body);
  }

  /** For a call that gets no answer. */
  fail(failure: unknown) {
    this.isWaiting = false;
    this.settle.reject(failure);
  }

  /** Android gives its reason in place of the answer, and the failure is the same for all of them. */
  private failOnPhone(reason: string) {
    const sent = { responseText: reason };
    this.fail(new AxiosError('Network Error', AxiosError.ERR_NETWORK, this.request, sent));
  }
}

/**
 * Stands in for the network: the application's client runs as it is, up to the last step. A call
 * waits until the test settles it, by hand or by what `when` says about its path.
 */
export class FakeServer {
  readonly calls: ServerCall[] = [];
  private rules: { path: string; settle: (call: ServerCall) => void }[] = [];

  start(): void {
    this.calls.length = 0;
    this.rules = [];
    ENV.encipherMode = '-1';
    velkHttpClient.defaults.adapter = (request) =>
      new Promise((resolve, reject) => {
        const call = new ServerCall(request, {
          resolve: (data) =>
            resolve({ data, status: 200, statusText: 'OK', headers: {}, config: request }),
          reject,
        });
        request.cancelToken?.promise.then((cancel) => call.fail(cancel));
        this.calls.push(call);
        this.rules.find(({ path }) => call.isTo(path))?.settle(call);
      });
  }

  /** Settles every call to this path, also those that wait already. The newest rule counts. */
  when(path: string, settle: (call: ServerCall) => void): void {
    this.rules.unshift({ path, settle });
    for (const call of this.callsTo(path)) settle(call);
  }

  callsTo(path: string): ServerCall[] {
    return this.calls.filter((call) => call.isTo(path));
  }

  lastCallTo(path: string): ServerCall | undefined {
    return this.callsTo(path).at(-1);
  }

  /** The newest call to this path that has no answer yet. */
  waitingCallTo(path: string): ServerCall {
    const call = this.callsTo(path)
      .filter(({ isWaiting }) => isWaiting)
      .at(-1);
    if (call) return call;
    const waiting = this.calls.filter(({ isWaiting }) => isWaiting).map((one) => one.path);
    throw new Error(`No call waits at ${path}, but these: ${waiting.join(', ') || 'none'}`);
  }

  /** The call of this number, as soon as it has been sent. */
  async call(index: number): Promise<ServerCall> {
    for (let turn = 0; turn < 50; turn += 1) {
      const call = this.calls[index];
      if (call) return call;
      await Promise.resolve();
    }
    throw new Error(`Request ${index} wasn't sent`);
  }

  /** Leaves no request pending that the next test could be taken to repeat. */
  async stop(): Promise<void> {
    for (let turn = 0; turn < 50; turn += 1) {
      // An answer may lead to another call, which the next test would wait for.
      for (const call of this.calls) if (call.isWaiting) call.answer();
      await Promise.resolve();
    }
  }
}
