/*
 * Checks the product, block-flag and application rules with literal inputs, largely in tables. The
 * Kestra rules read their switch from the shared `appConfigCache`, so the cases set it through
 * `update` and a hook puts it back after each test. The block-flag and Harbrook checks don't
 * depend on that switch.
 */
import { quietConsole } from '@/testing/quietConsole';
import { appConfigCache } from './appConfigCache';
import {
  applyChannel,
  buildKestraApplyFields,
  getFlat,
  getRecommenderCode,
  isAgreedTruthy,
} from './applicationChannel';
import {
  isCardLocked,
  isUserFrozen,
  isVelkBlocked,
  showSecurityBlockNotice,
} from './cardBlockFlag';
import {
  HARBROOK_PRODUCT_CODE,
  isHarbrookApplyCard,
  isKestraApplyCard,
  isKestraProductCode,
  KESTRA_PRODUCT_CODE,
} from './productFlags';

const kestra = [{ productCode: KESTRA_PRODUCT_CODE }];

beforeEach(quietConsole);
// The cache outlives a single test. If the switch stayed at 0, `isKestraApplyCard` would turn
// false and `buildKestraApplyFields` would return an empty record in the tests that follow.
afterEach(() => appConfigCache.update({ openKestraCard: 1 }));

describe('products', () => {
  // The switch is compared as text with '0', so the number and the text both turn the card off. A
  // null counts as withdrawn and brings back the built-in 1.
  it.each([
    ['0', false],
    [0, false],
    [1, true],
    ['1', true],
    [false, true],
    [null, true],
    [undefined, true],
  ])('with the switch at %j the Kestra card is there: %s', (openKestraCard, there) => {
    // The round trip through JSON gives the value the form of a parsed reply and lets kinds
    // outside the declared type through. JSON would leave out an undefined member, and the update
    // would then change nothing, so null is sent instead.
    appConfigCache.update(JSON.parse(JSON.stringify({ openKestraCard: openKestraCard ?? null })));
    expect(isKestraProductCode(KESTRA_PRODUCT_CODE)).toBe(there);
  });

  it('judges an applied card by its own code, else by that of its first product', () => {
    const productList = [{ productCode: KESTRA_PRODUCT_CODE }];

    expect(isKestraApplyCard(kestra)).toBe(true);
    // One matching card is enough. The first has another code; the second has null, so its first
    // product decides.
    expect(isKestraApplyCard([{ productCode: 'OTHER1' }, { productCode: null, productList }])).toBe(
      true,
    );
    // An empty code is still a code: `??` passes over null and undefined only, so the product list
    // isn't consulted.
    expect(isKestraApplyCard([{ productCode: '', productList }])).toBe(false);
    expect(isKestraApplyCard([{ productList: [] }])).toBe(false);
    expect(isKestraApplyCard(undefined)).toBe(false);
    expect(isHarbrookApplyCard([{ productCode: HARBROOK_PRODUCT_CODE }])).toBe(true);
    // Holds as long as the build settings give the two products different codes.
    expect(isHarbrookApplyCard(kestra)).toBe(false);
  });
});

it('reads block flags given as numbers and as texts', () => {
  expect([1, '1', null, undefined, ''].map(isCardLocked)).not.toContain(true);
  // 'x' becomes NaN, which differs from 1 and so locks the card, as the unlisted 0 does.
  expect([2, '3', 0, 'x'].map(isCardLocked)).not.toContain(false);
  // `Number` ignores the blanks around a text, so ' 2 ' reads as 2.
  expect([isVelkBlocked('3'), isVelkBlocked(2), isUserFrozen(' 2 ')]).toEqual([true, false, true]);
  expect([true, 'true', 'TRUE', 1, '1'].map(showSecurityBlockNotice)).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
});

describe('application channel', () => {
  it('tells agreement in all its spellings', () => {
    expect([true, ' Yes ', 'Y', '1', 1].map(isAgreedTruthy)).not.toContain(false);
    expect([false, 'no', '0', '', undefined, null].map(isAgreedTruthy)).not.toContain(true);
  });

  // The scan type is compared strictly with the number 2, so the text '2' falls through to the
  // agent's code.
  it.each([
    [{ scanType: 2, agentCode: 'A1' }, 'scanned'],
    [{ scanType: 1, agentCode: 'A1' }, 'A1'],
    [{ scanType: '2', agentCode: 'A1' }, 'A1'],
    [undefined, undefined],
  ])('takes the referrer of %j', (scanCodeData, code) => {
    expect(getRecommenderCode(scanCodeData, 'scanned')).toBe(code);
  });

  it('lists every product of every card, with the face where one can be chosen', () => {
    const cards = [
      { channelCreditCardId: 7, productList: [{ productId: 46 }, { productId: 12 }] },
      { channelCreditCardId: 8, productList: [{ productId: '47' }] },
    ];

    // Product numbers are compared as texts, so 46 and '47' both take the chosen face. Product 12
    // gets an empty text.
    expect(getFlat(cards, { selCardFaceCode: 'F1' })).toEqual([
      { productId: 46, channelCreditCardId: 7, cardFaceCode: 'F1' },
      { productId: 12, channelCreditCardId: 7, cardFaceCode: '' },
      { productId: '47', channelCreditCardId: 8, cardFaceCode: 'F1' },
    ]);
    expect(getFlat(undefined, {})).toBeUndefined();
  });

  const application = { appliedRovuv: kestra, isScan: false };
  const inApp = { signupScene: 'AS', channel: 'app' };

  // Only the DRIVER segment carries agreement fields. An empty version in the agreement is kept,
  // while a missing one gives way to the '2' of the extras. Without a Kestra card the result is
  // empty, whatever the segment.
  it.each([
    [{ ...application, applyExtraParms: undefined }, inApp],
    [
      { ...application, isScan: true, applyExtraParms: { segmentType: 'public' } },
      { signupScene: 'AS', channel: applyChannel(true), segmentType: 'PUBLIC' },
    ],
    [
      {
        ...application,
        applyExtraParms: { segmentType: 'driver', agreementVersion: '2', agreed: 'Y' },
      },
      {
        ...inApp,
        segmentType: 'DRIVER',
        agreementType: 'petrane_fleet_card',
        agreementVersion: '2',
        agreed: true,
      },
    ],
    [
      {
        ...application,
        applyExtraParms: { segmentType: 'DRIVER', agreementVersion: '2' },
        petraneAgreement: { agreementType: 'QFC', agreementVersion: '' },
      },
      {
        ...inApp,
        segmentType: 'DRIVER',
        agreementType: 'QFC',
        agreementVersion: '',
        agreed: false,
      },
    ],
    [
      {
        ...application,
        applyExtraParms: { segmentType: 'DRIVER', agreementVersion: '2' },
        petraneAgreement: { agreementType: 'QFC' },
      },
      {
        ...inApp,
        segmentType: 'DRIVER',
        agreementType: 'QFC',
        agreementVersion: '2',
        agreed: false,
      },
    ],
    [{ appliedRovuv: [], isScan: true, applyExtraParms: { segmentType: 'DRIVER' } }, {}],
  ])('builds the fields of application %#', (parameters, fields) => {
    expect(buildKestraApplyFields(parameters)).toEqual(fields);
  });
});
