import { execFile } from 'node:child_process';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { runSandbox } from '../sandbox/runSandbox';
import { DEMO_PASSWORD } from '../sandbox/world/demoCustomers';
import { buildEnvironment, runExpo, startExpo } from './expo';
import { runScript } from './runScript';
import { applicationPortFor, DEFAULT_PORT } from './startedServer';

const applicationPort = String(applicationPortFor(DEFAULT_PORT));
const env = { ...buildEnvironment, VELK_SANDBOX_PORT: String(DEFAULT_PORT) };

/**
 * Builds the application, starts it on a connected phone or emulator, and answers it from the sandbox
 * on this machine, until one Ctrl-C ends both.
 */
async function phone(): Promise<void> {
  const devices = await listDevices();
  // To the phone "localhost" is the phone itself.
  await Promise.all(
    devices.map((device) =>
      runAdb('-s', device, 'reverse', `tcp:${DEFAULT_PORT}`, `tcp:${DEFAULT_PORT}`),
    ),
  );
  const sandbox = {
    application: { address: `http://localhost:${applicationPort}` },
    report: (line: string) => console.log(`[sandbox] ${line}`),
  };
  await runSandbox(sandbox, DEFAULT_PORT).catch(() => {
    throw new Error(`Port ${DEFAULT_PORT} is in use. End what runs there.`);
  });

  console.log(`Sign in as +65 81234567, password ${DEMO_PASSWORD}`);
  await runExpo(['prebuild', '--platform', 'android', '--no-install'], { env });
  const build = startExpo(['run:android', '--port', applicationPort], { stdio: 'inherit', env });
  build.once('exit', (exitCode) => process.exit(exitCode ?? 0));
  process.once('SIGTERM', () => build.kill('SIGTERM'));
  // The terminal sends it to the build as well, whose end is this one's.
  process.once('SIGINT', () => {});
}

async function listDevices(): Promise<string[]> {
  const answer = await runAdb('devices').catch(() => {
    throw new Error('adb is missing: install the Android SDK and set ANDROID_HOME.');
  });
  const devices = [...answer.matchAll(/^(\S+)\tdevice$/gm)].map(([, name = '']) => name);
  if (devices.length > 0) return devices;
  throw new Error('Connect a phone that allows USB debugging, or start an emulator.');
}

async function runAdb(...commandLine: string[]): Promise<string> {
  const { ANDROID_HOME: sdk } = process.env;
  const program = sdk ? join(sdk, 'platform-tools', 'adb') : 'adb';
  return (await promisify(execFile)(program, commandLine)).stdout;
}

runScript(phone);
