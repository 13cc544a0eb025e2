import type { InternalAxiosRequestConfig } from 'axios';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { ENV } from '@/engine/environment/env';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { appStore } from '@/engine/store/appStore';
import { WrappedIntlProvider } from '@/i18n/WrappedIntlProvider';
import { ToastProvider } from '@/kit/overlays/ToastProvider';
import { VELKAlertProvider } from '@/kit/overlays/VELKAlertProvider';

/** What the application's root puts around every screen. */
export function Application({ children }: { children: ReactNode }) {
  return (
    <Provider store={appStore}>
      <WrappedIntlProvider>
        <ToastProvider>
          <VELKAlertProvider>{children}</VELKAlertProvider>
        </ToastProvider>
      </WrappedIntlProvider>
    </Provider>
  );
}

type Envelope = { code: number; msg?: string; data?: unknown };

/** A request that reached the network and waits until the test settles it. */
class ServerCall {
  constructor(
    readonly request: InternalAxiosRequestConfig,
    private readonly resolve: (data: unknown) => void,
    readonly fail: (failure: unknown) => void,
  ) {}

  get path() {
    return this.request.url;
  }

  get body() {
    return JSON.parse(this.request.data).body;
  }

  answer(data?: unknown) {
    this.resolve({ code: 0, data });
  }

  refuse(envelope: Envelope) {
    this.resolve(envelope);
  }

  /** For an answer without an envelope. */
  send(body: unknown) {
    this.resolve(body);
  }
}

/** Stands in for the network: the application's client runs as it is, up to the last step. */
export function createFakeServer() {
  const calls: ServerCall[] = [];

  ENV.encipherMode = '-1';
  velkHttpClient.defaults.adapter = (request) =>
    new Promise((resolve, reject) => {
      request.cancelToken?.promise.then(reject);
      const answer = (data: unknown) =>
        resolve({ data, status: 200, statusText: 'OK', headers: {}, config: request });
      calls.push(new ServerCall(request, answer, reject));
    });

  return {
    calls,
    /** The call of this number, as soon as it has been sent. */
    async call(index: number): Promise<ServerCall> {
      for (let turn = 0; turn < 50; turn += 1) {
        const call = calls[index];
        if (call) return call;
        await Promise.resolve();
      }
      throw new Error(`Request ${index} wasn't sent`);
    },
    /** Leaves no request pending that the next test could be taken to repeat. */
    async stop() {
      for (const call of calls) call.answer();
      for (let turn = 0; turn < 50; turn += 1) await Promise.resolve();
    },
  };
}
