/**
 * Holds one made-up card as plain data, from which the wallet operations take their arguments. The
 * network, the provider and the display name are constants, so that the requests agree with each
 * other. Fillers have fixed lengths: 'FAKE' 31 times makes 124 characters, and the token's id is
 * padded with zeros to 48.
 */
const NETWORK = 3;
const TOKEN_SERVICE_PROVIDER = 3;
const DISPLAY_NAME = 'Test Card (not a real one)';

/** What the wallet is asked about: a card that no issuer has, in the form that its requests have. */
export const testCard = {
  network: NETWORK,
  tokenServiceProvider: TOKEN_SERVICE_PROVIDER,
  lastDigits: '0000',
  pushRequest: {
    issuerInitiatedDigitizationData: 'FAKE'.repeat(31),
    network: NETWORK,
    tokenServiceProvider: TOKEN_SERVICE_PROVIDER,
    displayName: DISPLAY_NAME,
    lastDigits: '0000',
    name: 'TEST CARDHOLDER',
    address1: '1 Test Road',
    address2: '#00-00',
    locality: 'Testville',
    administrativeArea: 'Testland',
    countryCode: 'SG',
    postalCode: '000000',
    phoneNumber: '+65 0000 0000',
  },
  token: {
    issuerTokenId: 'FAKETOKEN'.padEnd(48, '0'),
    tokenServiceProvider: TOKEN_SERVICE_PROVIDER,
    network: NETWORK,
    displayName: DISPLAY_NAME,
  },
  queries: ['0000', '0001'].map((fpan) => ({
    network: NETWORK,
    tsp: TOKEN_SERVICE_PROVIDER,
    fpan,
    isTokenize: false,
  })),
};
