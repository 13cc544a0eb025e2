import { createServer } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { createSandbox } from '../sandbox/createSandbox';
import { DEMO_PASSWORD } from '../sandbox/world/demoCustomers';
import { startExpo } from './expo';
import { runScript } from './runScript';

const SANDBOX_PORT = 4100;
const APPLICATION_PORT = 8081;
const applicationAddress = `http://localhost:${APPLICATION_PORT}`;

/** Runs the sandbox and the application's development server until one Ctrl-C ends both. */
async function start(): Promise<void> {
  await requireFreePort(APPLICATION_PORT);
  const sandbox = createSandbox({ application: { address: applicationAddress }, report });
  await sandbox.listen(SANDBOX_PORT).catch(() => requireFreePort(SANDBOX_PORT));

  console.log('Building the application …');
  const expo = startExpo(['start', '--port', String(APPLICATION_PORT)], {
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const stop = (exitCode: number) => {
    expo.kill('SIGTERM');
    process.exit(exitCode);
  };
  process.once('SIGINT', () => stop(0));
  process.once('SIGTERM', () => stop(0));
  expo.once('exit', () => {
    console.error('The development server has ended.');
    stop(1);
  });

  // What the development server says matters once the developer changes something.
  let isReady = false;
  expo.stdout?.on('data', (chunk) => isReady && process.stdout.write(chunk));
  await buildFirstPage();
  isReady = true;
  console.log(`
  Open        http://localhost:${SANDBOX_PORT}
  Sign in as  +65 81234567, password ${DEMO_PASSWORD}
  Stop        Ctrl-C

Calls, text messages and pushes follow.
`);
}

function report(line: string): void {
  console.log(`[sandbox] ${line}`);
}

/** Asks for the page and its scripts, so that the browser's first visit finds them built. */
async function buildFirstPage(): Promise<void> {
  const page = await fetchWhenUp(applicationAddress);
  const scripts = [...page.matchAll(/<script[^>]+src="([^"]+)"/g)].map(([, source]) => source);
  for (const source of scripts) {
    const answer = await fetch(new URL(source ?? '', applicationAddress));
    const text = await answer.text();
    if (!answer.ok) console.error(`The application can't be built yet: ${text}`);
  }
}

async function fetchWhenUp(address: string): Promise<string> {
  for (;;) {
    try {
      return await (await fetch(address)).text();
    } catch {
      await wait(250);
    }
  }
}

async function requireFreePort(port: number): Promise<void> {
  const probe = createServer();
  await new Promise<void>((resolve, reject) => {
    probe.once('error', () => reject(new Error(`Port ${port} is in use. End what runs there.`)));
    probe.listen(port, () => probe.close(() => resolve()));
  });
}

runScript(start);
