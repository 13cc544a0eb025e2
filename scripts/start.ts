/*
 * Checks that both ports are free before it starts anything, then brings up the sandbox and, after
 * it, the development server as a child process. Waits until that server answers, has it build the
 * first page, and only then notes the port and prints how to sign in. An error on the way rejects
 * `start`, and `runScript` prints its message.
 */
import { createServer } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import { runSandbox } from '../sandbox/runSandbox';
import { DEMO_PASSWORD } from '../sandbox/world/demoCustomers';
import { buildEnvironment, startExpo } from './expo';
import { runScript } from './runScript';
import {
  applicationPortFor,
  buildFirstPage,
  DEFAULT_PORT,
  findStartedServer,
  noteStartedServer,
} from './startedServer';

/**
 * npm start -- [--port N]
 * Runs the sandbox at the port and the application's development server at the next one, until one
 * Ctrl-C ends both.
 */
async function start(): Promise<void> {
  const port = readPort();
  const applicationPort = applicationPortFor(port);
  const applicationAddress = `http://localhost:${applicationPort}`;
  for (const needed of [port, applicationPort]) await requireFreePort(needed);
  await runSandbox({ application: { address: applicationAddress }, report }, port);

  console.log('Building the application …');
  const expo = startExpo(['start', '--port', String(applicationPort)], {
    stdio: ['ignore', 'pipe', 'inherit'],
    env: { ...buildEnvironment, VELK_SANDBOX_PORT: String(port) },
  });
  // The exit also runs the handler set by `noteStartedServer`, which removes the note. A SIGTERM
  // sent to this process alone doesn't reach the child, so it is passed on here.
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
  // The output is read even while it is dropped: a pipe that nobody reads fills up and would block
  // the child.
  expo.stdout?.on('data', (chunk) => isReady && process.stdout.write(chunk));
  await waitUntilUp(applicationAddress);
  await buildFirstPage(applicationAddress);
  isReady = true;
  noteStartedServer(port);
  console.log(`
  Open        http://localhost:${port}
  Sign in as  +65 81234567, password ${DEMO_PASSWORD}
  Stop        Ctrl-C

Calls, text messages and pushes follow.
`);
}

function readPort(): number {
  const { values } = parseArgs({ options: { port: { type: 'string' } } });
  const port = Number(values.port ?? DEFAULT_PORT);
  if (!Number.isInteger(port)) throw new Error(`--port takes a number, not "${values.port}".`);
  return port;
}

function report(line: string): void {
  console.log(`[sandbox] ${line}`);
}

/**
 * Any answer counts, even an error status, since `fetch` rejects only when the request itself
 * fails. The wait has no limit of its own; if the child ends first, its exit handler ends the
 * process.
 */
async function waitUntilUp(address: string): Promise<void> {
  while (!(await fetch(address).catch(() => undefined))) await wait(250);
}

async function requireFreePort(port: number): Promise<void> {
  // Resolves only after the probe has closed, so that the port is free again for the real server.
  const probe = createServer();
  await new Promise<void>((resolve, reject) => {
    probe.once('error', () => reject(new Error(tellWhoHas(port))));
    probe.listen(port, () => probe.close(() => resolve()));
  });
}

function tellWhoHas(port: number): string {
  const started = findStartedServer();
  // With 4100 noted, both 4100 and 4101 count as ours. A clash at 4100 suggests 4200, one at 4101
  // suggests 4201.
  const isOurs = started === port || applicationPortFor(started ?? 0) === port;
  const holder = isOurs
    ? `This folder's application runs already: http://localhost:${started}`
    : `Something else listens at port ${port}.`;
  return `${holder}\nTo start another one: npm start -- --port ${port + 100}`;
}

runScript(start);
