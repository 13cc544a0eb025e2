/*
 * Signs certificates with freshly made RSA keys while the file loads, and compares the fault that
 * `findCertificateFault` names for each text. The date is passed in, so the outcome doesn't depend
 * on the clock.
 */
import { generateKeyPairSync } from 'node:crypto';
import forge from 'node-forge/lib/forge';
import { findCertificateFault } from './updatesCertificate';

const { md, pki } = forge;

const makeKey = () => {
  const key = generateKeyPairSync('rsa', { modulusLength: 2048 }).privateKey;
  return pki.privateKeyFromPem(key.export({ type: 'pkcs8', format: 'pem' }).toString());
};
const [ownKey, otherKey] = [makeKey(), makeKey()];

/**
 * The order matters: `slice(0, 1)` below keeps `keyUsage` and drops `codeSigning`.
 */
const forCode = [
  { name: 'keyUsage', digitalSignature: true },
  { name: 'extKeyUsage', codeSigning: true },
];

/** A certificate for the year 2030. */
function certify(extensions: object[] = forCode, signer = ownKey): string {
  const certificate = pki.createCertificate();
  // The certificate holds `ownKey` whoever signs it, so signing with `otherKey` spoils only the
  // self-signature.
  certificate.publicKey = pki.setRsaPublicKey(ownKey.n, ownKey.e);
  certificate.validity.notBefore = new Date('2030-01-01');
  certificate.validity.notAfter = new Date('2031-01-01');
  certificate.setExtensions(extensions);
  certificate.sign(signer, md.sha256.create());
  return pki.certificateToPem(certificate);
}

// Only the first fault found is returned, so each row has to pass the checks before its own. The
// two with a private key fail by the form of the text, before any date is looked at.
test.each([
  ['a certificate for signing code', certify(), '2030-06-01', undefined],
  ['one that has expired', certify(), '2031-06-01', "isn't valid today"],
  ['one for web servers', certify(forCode.slice(0, 1)), '2030-06-01', "isn't for signing code"],
  ['one by another key', certify(forCode, otherKey), '2030-06-01', "isn't signed by its own key"],
  [
    'the private key',
    pki.privateKeyToPem(ownKey),
    '2030-06-01',
    'holds something else than one certificate',
  ],
  [
    'the private key beside the certificate',
    certify() + pki.privateKeyToPem(ownKey),
    '2030-06-01',
    'holds something else than one certificate',
  ],
])('judges %s', (_, text, today, fault) => {
  expect(findCertificateFault(text, new Date(today))).toBe(fault);
});
