/*
 * Runs one HTTP server that plays the app server, the counterparts around it and the host of the
 * application. Each request goes through answer, which tries the paths in a fixed order and falls
 * back to the application itself. World and wallet are variables that reset replaces, so code here
 * reads them when it needs them instead of keeping a copy.
 */
import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { uploadsOf } from './areas/uploads/Uploads';
import { answerAppCall, areaOf } from './server/appCalls';
import { answerControl, CONTROL_PATH } from './server/control';
import { counterpartAt } from './server/counterparts';
import { PARTNER_PATH, sendPartnerPage } from './server/partnerPage';
import {
  IMAGE_SERVICE_PATH,
  readFileInside,
  STATIC_PATH,
  sendPublicFile,
  sendResizedImage,
} from './server/publicFiles';
import {
  allowApplicationOrigin,
  type Exchange,
  readBody,
  sendFile,
  sendStatus,
} from './server/respond';
import { sendPhonePage } from './server/sendPhonePage';
import { answerWallet, isWalletPath } from './server/wallet';
import { isWebSitePath, sendWebSite } from './server/webSite';
import { readSandboxSettings } from './settings';
import { DemoWallet } from './wallet/DemoWallet';
import { Relay } from './wallet/Relay';
import { DOCUMENT_PATH } from './world/Documents';
import { World } from './world/World';

export type SandboxOptions = {
  /** Where the application is: a running development server, or an exported build to serve. */
  application: { address: string } | { directory: string };
  /** Receives a line for each call, text message and push. */
  report?: (line: string) => void;
};

export type Sandbox = {
  /** The records behind the calls, as they are now. */
  world: () => World;
  /**
   * Starts over with a new world and wallet. A World fetched earlier is then stale, so call
   * world() again.
   */
  reset: () => void;
  /** Resolves with the port; rejects when it is taken. Port 0 takes any free one. */
  listen: (port: number) => Promise<number>;
  /**
   * Ends open connections too, instead of waiting for clients to leave.
   */
  close: () => Promise<void>;
};

/** The stand-in app server, with its own world: several can run side by side. */
export function createSandbox({ application, report = () => {} }: SandboxOptions): Sandbox {
  const settings = readSandboxSettings();
  let world = new World(settings, report);
  let wallet = new DemoWallet();
  const reset = () => {
    world = new World(settings, report);
    // Nobody waits for the old wallet to close; the new one takes its place at once.
    void wallet.close();
    wallet = new DemoWallet();
  };

  const server = createServer(async (request, response) => {
    // A request carries only its path, which URL can't parse without a base.
    const url = new URL(request.url ?? '/', `http://${request.headers.host ?? 'localhost'}`);
    try {
      // The await keeps a failure inside this try. The clock is passed as a function, so it
      // follows a world that reset has put in place meanwhile.
      await answer({ request, response, url, now: () => world.now() });
    } catch (error) {
      // A failed handler costs the client its connection, not a status, and the server goes on
      // with other requests.
      report(`${request.method} ${url.pathname} failed: ${error}`);
      response.destroy();
    }
  });
  const relay = new Relay(server);

  async function answer(exchange: Exchange): Promise<void> {
    const { request, url } = exchange;
    const path = url.pathname;
    // Comes first, so that the answers below, the one to a preflight included, are given after the
    // origin has been dealt with.
    allowApplicationOrigin(exchange);
    if (request.method === 'OPTIONS') return sendStatus(exchange, 204);
    // Control, counterparts and wallet are answered before faults are looked up, so a fault set
    // for the application's calls can't cut off the means to steer the sandbox.
    if (path.startsWith(CONTROL_PATH)) return answerControl(exchange, world, reset);

    const answerAsCounterpart = counterpartAt(path);
    if (answerAsCounterpart) return answerAsCounterpart(exchange, world);
    if (isWalletPath(path)) return answerWallet(exchange, wallet);

    // A delay combines with the other faults: with a delay of 500 and a status of 503, the client
    // waits half a second and then gets 503. What is left of the fault goes on to the app call.
    // After the wait, world may be a new one.
    const fault = world.faults.take(path);
    if (fault?.delay) await wait(fault.delay);
    if (fault?.dropped) return void request.socket.destroy();
    if (fault?.status) return sendStatus(exchange, fault.status);

    if (request.method === 'POST') return answerPost(exchange, fault);
    // The path isn't checked here: receive decides by it which status a PUT gets.
    if (request.method === 'PUT') return receiveUpload(exchange);
    if (path.startsWith(`${STATIC_PATH}/`)) {
      // The slice keeps the leading slash of the file's path.
      return sendPublicFile(exchange, path.slice(STATIC_PATH.length));
    }
    if (path.startsWith(IMAGE_SERVICE_PATH)) {
      return sendResizedImage(exchange, settings.imageSigningKey);
    }
    if (path.startsWith(DOCUMENT_PATH)) {
      const document = world.documents.find(path);
      // An unknown document ends in 404 here; otherwise it would fall through to the application's
      // page.
      return document ? sendFile(exchange, path, document) : sendStatus(exchange, 404);
    }
    if (isWebSitePath(path)) return sendWebSite(exchange);
    return sendApplication(exchange);
  }

  async function answerPost(exchange: Exchange, fault: ReturnType<World['faults']['take']>) {
    const path = exchange.url.pathname;
    if (path.startsWith(`${PARTNER_PATH}/`)) return sendPartnerPage(exchange);
    const area = areaOf(path);
    if (!area) {
      report(`POST ${path}: no area answers this path`);
      return sendStatus(exchange, 404);
    }
    // Started after any delay of a fault, so the reported time is that of the answer alone.
    const started = Date.now();
    const code = await answerAppCall(exchange, world, fault);
    report(`POST ${path}: ${code} (${area}, ${Date.now() - started} ms)`);
  }

  async function receiveUpload(exchange: Exchange) {
    // The whole body is read before the address is judged, so a refused upload is received in full
    // as well.
    const content = await readBody(exchange.request);
    const { request, url } = exchange;
    const status = uploadsOf(world).receive(url.pathname, request.headers, content);
    report(`Upload of ${content.length} bytes: ${status}`);
    sendStatus(exchange, status);
  }

  function sendApplication(exchange: Exchange): void {
    if ('address' in application) {
      sendPhonePage(exchange, application.address);
      return;
    }
    // Every address of the application that is no file of its own opens its one page.
    const path = exchange.url.pathname;
    // "/" goes straight to the index page. That page is read anew each time; if it is missing, the
    // error reaches the handler above and the connection is dropped.
    const file = path === '/' ? undefined : readFileInside(application.directory, path);
    if (file) sendFile(exchange, path, file);
    else sendFile(exchange, 'index.html', readFileSync(join(application.directory, 'index.html')));
  }

  return {
    world: () => world,
    reset,
    listen: (port) =>
      new Promise((resolve, reject) => {
        // A taken port shows up as an error event, not as an exception from listen. After a
        // successful start, a late reject has no effect.
        server.once('error', reject);
        // Bound to the loopback address, so other devices on the network can't connect directly.
        server.listen(port, '127.0.0.1', () => {
          // With port 0 the system picks the port, and only the server knows which.
          const address = server.address();
          resolve(typeof address === 'object' && address ? address.port : port);
        });
      }),
    close: async () => {
      await wallet.close();
      relay.close();
      await new Promise<void>((resolve) => {
        // close stops new connections and calls back when the last one has ended; the next line
        // ends those still open, such as idle keep-alive ones. A server that never listened
        // reports an error here, which is ignored.
        server.close(() => resolve());
        server.closeAllConnections();
      });
    },
  };
}
