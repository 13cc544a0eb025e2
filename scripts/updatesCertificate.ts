import { readFileSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';
import forge from 'node-forge/lib/forge';
import 'node-forge/lib/pki';

const projectRoot = join(__dirname, '..');

/**
 * The path of the certificate that updates are checked with, from the project's folder, as Expo takes it.
 * Whatever the file holds is packed into the application, were it the private key, and phones refuse
 * every update without a word when they can't use it: such a file ends the build.
 */
export function locateUpdatesCertificate(path: string): string {
  const file = resolve(projectRoot, path);
  const fault = findCertificateFault(readFileSync(file, 'utf8'), new Date());
  if (fault) throw new Error(`VELK_UPDATES_CERTIFICATE ${fault}`);
  return relative(projectRoot, file);
}

/** Asks what expo-updates asks on the phone. */
export function findCertificateFault(text: string, today: Date): string | undefined {
  if (!/^-----BEGIN CERTIFICATE-----[^-]+-----END CERTIFICATE-----\s*$/.test(text))
    return 'holds something else than one certificate';
  const certificate = readCertificate(text);
  if (!certificate) return "isn't a certificate of an RSA key";
  const { notBefore, notAfter } = certificate.validity;
  if (today < notBefore || today > notAfter) return "isn't valid today";
  const { digitalSignature } = extensionOf(certificate, 'keyUsage');
  const { codeSigning } = extensionOf(certificate, 'extKeyUsage');
  if (!digitalSignature || !codeSigning) return "isn't for signing code";
  return isSelfSigned(certificate) ? undefined : "isn't signed by its own key";
}

function readCertificate(text: string): forge.pki.Certificate | undefined {
  try {
    return forge.pki.certificateFromPem(text);
  } catch {
    return undefined;
  }
}

const extensionOf = (certificate: forge.pki.Certificate, name: string): Record<string, unknown> =>
  certificate.getExtension(name) ?? {};

function isSelfSigned(certificate: forge.pki.Certificate): boolean {
  try {
    return certificate.verify(certificate);
  } catch {
    return false;
  }
}
