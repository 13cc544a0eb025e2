import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { allAreas } from '../sandbox/areas/allAreas';
import { isAboutCode, isChange } from '../src/engine/http/changes';
import { projectRoot } from './expo';
import { readAddresses } from './readAddresses';
import { runScript } from './runScript';

const answered = new Set(
  Object.values(allAreas).flatMap(({ open, signedIn }) => Object.keys({ ...open, ...signedIn })),
);

/** By its name the call has a code sent, or checks one. */
const namesCode = (address: string) =>
  /otp|Otp|OTP|sms|Sms|sendCode|verificationCode/.test(address);

/**
 * Part of `npm run check`: names the server calls that the sandbox doesn't know, and those for a code
 * that the application wouldn't wait for.
 */
async function checkCalls(): Promise<void> {
  const sources = readdirSync(join(projectRoot, 'src'), { recursive: true, encoding: 'utf8' })
    .map((name) => join('src', name))
    .filter((name) => /\.tsx?$/.test(name) && !/\.test\.|\.fixture\.|^src.testing/.test(name));
  const calls = sources.flatMap((name) =>
    readAddresses(readFileSync(join(projectRoot, name), 'utf8')).map((address) => ({
      address,
      place: `  ${name}: ${address}`,
    })),
  );
  refuse(
    'No area in sandbox/areas answers these calls',
    calls.filter(({ address }) => !answered.has(address)),
  );
  refuse(
    'These calls are missing among the `codeCalls` or `codeChecks` of src/engine/http/changes.ts',
    calls.filter(
      ({ address }) => namesCode(address) && !isAboutCode(address) && !isChange(address),
    ),
  );
}

function refuse(reason: string, calls: { place: string }[]): void {
  if (calls.length === 0) return;
  throw new Error(`${reason}:\n${calls.map(({ place }) => place).join('\n')}`);
}

runScript(checkCalls);
