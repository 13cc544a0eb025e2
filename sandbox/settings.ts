import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** What the server shares with the builds that talk to it, and the private half of one key pair. */
export type SandboxSettings = {
  signingKey: string;
  wrappingKey: string;
  vector: string;
  imageSigningKey: string;
  payPasswordPublicKey: string;
  payPasswordPrivateKey: string;
};

/** The demo settings as environment variables, for the server and for the application's build. */
export function readSandboxEnvironment(): Record<string, string> {
  const lines = readFileSync(join(__dirname, 'sandbox.env'), 'utf8').split('\n');
  const pairs = lines
    .filter((line) => /^\w+=/.test(line))
    .map((line) => [line.slice(0, line.indexOf('=')), line.slice(line.indexOf('=') + 1)]);
  return Object.fromEntries(pairs);
}

export function readSandboxSettings(): SandboxSettings {
  const environment: Record<string, string | undefined> = {
    ...readSandboxEnvironment(),
    ...process.env,
  };
  const read = (name: string) => {
    const value = environment[name];
    if (!value) throw new Error(`The setting ${name} is missing in sandbox/sandbox.env.`);
    return value;
  };
  return {
    signingKey: read('VELK_REQUEST_SIGNING_KEY'),
    wrappingKey: read('VELK_REQUEST_WRAPPING_KEY'),
    vector: read('VELK_REQUEST_VECTOR'),
    imageSigningKey: read('VELK_IMAGE_SIGNING_KEY'),
    payPasswordPublicKey: read('VELK_PAY_PASSWORD_PUBLIC_KEY'),
    payPasswordPrivateKey: read('SANDBOX_PAY_PASSWORD_PRIVATE_KEY'),
  };
}
