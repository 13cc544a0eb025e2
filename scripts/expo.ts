import { type ChildProcess, type SpawnOptions, spawn } from 'node:child_process';
import { join } from 'node:path';
import { readSandboxEnvironment } from '../sandbox/settings';

export const projectRoot = join(__dirname, '..');

/** A build gets the sandbox's demo settings, unless the environment names another app server. */
export const buildEnvironment: NodeJS.ProcessEnv = {
  ...(process.env.VELK_BASE_URL === undefined && readSandboxEnvironment()),
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
  ...process.env,
};

export function startExpo(commandLine: string[], options: SpawnOptions = {}): ChildProcess {
  const program = join(projectRoot, 'node_modules', 'expo', 'bin', 'cli');
  return spawn(process.execPath, [program, ...commandLine], {
    cwd: projectRoot,
    env: buildEnvironment,
    ...options,
  });
}

/** Runs an Expo command to its end; what it printed is shown only when it fails. */
export async function runExpo(commandLine: string[], options: SpawnOptions = {}): Promise<void> {
  const child = startExpo(commandLine, { ...options, stdio: ['ignore', 'pipe', 'pipe'] });
  let output = '';
  child.stdout?.on('data', (chunk) => {
    output += chunk;
  });
  child.stderr?.on('data', (chunk) => {
    output += chunk;
  });
  const exitCode = await new Promise((resolve) => child.once('close', resolve));
  if (exitCode !== 0) throw new Error(`expo ${commandLine.join(' ')} failed:\n${output}`);
}

export function exportApplication(platform: 'web' | 'android', directory: string): Promise<void> {
  return runExpo(['export', '--platform', platform, '--output-dir', directory]);
}
