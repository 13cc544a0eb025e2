/*
 * Tests the consents of an application, the partner's agreement and the review of what was
 * answered. The consent tests render `Consents`, a small form around the real section, rules and
 * agreement hook, and let `server` decide what the agreement list returns. Recording a consent is
 * tested by calling `confirmHarbrookConsent` directly, and the review by rendering
 * `DeclarationFormSection` with fixed answers. Server answers have to be set before the screen
 * opens, because the agreement is loaded as it renders.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { clearAgreementList } from '@/engine/agreements/agreementList';
import { HARBROOK_PRODUCT_CODE } from '@/engine/configuration/productFlags';
import { option } from '@/engine/dictionary/dictionaryEntries';
import { setDict } from '@/engine/dictionary/dictStateSlice';
import { appStore } from '@/engine/store/appStore';
import { useAppForm } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { Button } from '@/kit';
import { Application } from '@/testing/Application';
import { openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { soughtRoute } from '@/testing/soughtRoute';
import { fill, press } from '@/testing/userActions';
import { portalHost } from '../declaration/portalHost';
import { type ConsentValues, consentRules } from './consentStep';
import { DeclarationConsentSection } from './DeclarationConsentSection';
import {
  DeclarationFormSection,
  type DeclarationFormSectionProps,
  DeclarationFormType,
} from './DeclarationFormSection';
import { confirmHarbrookConsent, useHarbrookAgreement } from './harbrookAgreement';

const { server, answer } = prepareScreenTests();

const LIST = '/agreement/privacy/list';
const CONSENT = '/petrane/consent';
/**
 * Complete by the measure of `fetchHarbrookAgreement`: id, type, version and a text. The host
 * stands in the text twice, so that a test can tell linking each mention from linking the first.
 */
const agreement = {
  agreementId: 'h1',
  agreementType: 'HARBROOK-AGREEMENT',
  agreementVersion: '3',
  agreementNameEn: 'Harbrook terms',
  content: `See ${portalHost}, or ask ${portalHost}.`,
};

const submitted = jest.fn();
// `fetchHarbrookAgreement` drops the list only when it finds no text, so a good list from one test
// would otherwise remain for the next.
beforeEach(() => {
  submitted.mockReset();
  clearAgreementList();
});

/**
 * The flags given to `consentRules` have to match the props of the section: a consent that is
 * required but not shown could never be ticked.
 */
function Consents() {
  const { t } = useLocalization();
  const { control, watch, handleSubmit } = useAppForm<ConsentValues>({
    resolver: consentRules(t, false, true),
  });
  const harbrookAgreement = useHarbrookAgreement(true);
  return (
    <>
      <DeclarationConsentSection
        control={control}
        watch={watch}
        isHundred={false}
        showMarlowFlag={false}
        showHarbrook
        harbrookAgreement={harbrookAgreement}
      />
      <Button variant="primary" onPress={handleSubmit(submitted)}>
        Submit
      </Button>
    </>
  );
}

/**
 * Positions among the checkboxes on the screen, to be changed if the section orders them
 * differently. The box at 0 is left alone in these tests.
 */
const [TERMS, NO_TAX_RESIDENT, PARTNER] = [1, 2, 3];

/**
 * An index past the last checkbox or link gives undefined; failing here names the cause. `pass` is
 * awaited so that the effects of the tap are in place before the next step.
 */
async function tap(element: ReactTestInstance | undefined): Promise<void> {
  if (!element) throw new Error('There is nothing to tap');
  fireEvent.press(element);
  await pass();
}

/**
 * Looks the boxes up anew for each tap, as a tap can change what is rendered.
 */
const tick = (index: number) => tap(screen.getAllByRole('checkbox')[index]);

test('nothing is submitted without the consents, nor without the tax number that is due', async () => {
  server.when(LIST, (call) => call.answer([agreement]));
  await openAlone(Consents);
  await press('Submit');
  screen.getByText('Please accept our Terms and Conditions to continue');
  expect(screen.getAllByText(/^Please check/)).toHaveLength(1);

  // The hyphen is what fails: the rule takes 1 to 23 word characters or spaces, and '12-34' is
  // short enough.
  await fill('Please enter your TIN', '12-34');
  await press('Submit');
  screen.getByText('Must be 1-23 characters');

  // Ticking the second of these takes the tax number away. With `usaTaxResident` at 'N' the schema
  // no longer checks it, so the refused '12-34' can't block the submission.
  for (const box of [TERMS, NO_TAX_RESIDENT, PARTNER]) await tick(box);
  expect(screen.queryByPlaceholderText('Please enter your TIN')).toBeNull();
  await press('Submit');
  expect(submitted.mock.lastCall[0]).toMatchObject({
    dncFlag: 'N',
    pdpaFlag: 'Y',
    usaTaxResident: 'N',
    harbrookFlag: 'Y',
  });
});

describe("the partner's agreement", () => {
  test('links each mention of the web site', async () => {
    // The first entry lacks an id and is passed over, which shows that the search goes on to the
    // first complete agreement.
    server.when(LIST, (call) => call.answer([{ agreementId: '' }, agreement]));
    await openAlone(Consents);
    await press('Harbrook terms');
    const links = screen.getAllByText(portalHost);
    expect(links).toHaveLength(2);
    await tap(links[1]);
    expect(soughtRoute()).toMatchObject({ name: 'WebviewPage' });
  });

  // Each case fails by another way: the request is refused, the agreement is found but has no
  // text, or `isComplete` rejects it for want of a version. All end in the same message and can be
  // retried.
  test.each([
    ['no answer', undefined],
    ['no text', [{ ...agreement, content: '' }]],
    ['no version', [{ ...agreement, agreementVersion: '' }]],
  ])('is never waived: with %s it is loaded again', async (_, list) => {
    server.when(LIST, (call) => (list ? call.answer(list) : call.refuse()));
    await openAlone(Consents);
    screen.getByText(/partner's agreement could not be loaded/);
    // The partner's box is left out, so its required flag is what keeps the form from being
    // submitted.
    for (const box of [TERMS, NO_TAX_RESIDENT]) await tick(box);
    await press('Submit');
    expect(submitted).not.toHaveBeenCalled();

    // The second answer is reached only because the failed attempt cleared the list; a kept one
    // would make the retry fail again.
    server.when(LIST, (call) => call.answer([agreement]));
    await press('Retry');
    screen.getByText('Harbrook terms');
  });

  const consent = { agreement: { ...agreement, title: 'T' }, channelApplyNo: '', isScan: true };

  test('is agreed to on record', async () => {
    // Not awaited yet: the promise settles only after the request has been answered, which the
    // next line does.
    const confirmed = confirmHarbrookConsent(consent);
    // `toEqual` refuses additional values, so the title, the text and the empty `channelApplyNo`
    // must not be in the body. The channel 'qrcode' follows from `isScan`.
    expect(await answer(CONSENT)).toEqual({
      agreementId: 'h1',
      agreementType: 'HARBROOK-AGREEMENT',
      agreementVersion: '3',
      action: 'confirm',
      agreed: true,
      signupScene: 'AS',
      channel: 'qrcode',
      areaCode: '',
      mobileNo: '',
      productCode: HARBROOK_PRODUCT_CODE,
    });
    expect(await confirmed).toBe(true);
  });

  // A refused request resolves to false instead of rejecting. Without an agreement the function
  // returns before it posts anything.
  test('holds the application back when the record fails or there was no agreement', async () => {
    server.when(CONSENT, (call) => call.refuse());
    expect(await confirmHarbrookConsent(consent)).toBe(false);
    expect(await confirmHarbrookConsent({ ...consent, agreement: undefined })).toBe(false);
  });
});

describe('the review', () => {
  // The income is in cents, as saved, so '100029' has to read 1,000.29. A company is given despite
  // the self-employment, to prove that it is hidden.
  const occupation = {
    selfEmployment: 'Y',
    companyName: 'ACME',
    profession: '1191',
    incomeYear: '100029',
    serviceYears: 3,
    serviceMonths: 0,
    sourceOfFundsList: ['1', '9'],
    empPassExpiryDate: '2028-03-04',
  };
  const review = (props: Partial<DeclarationFormSectionProps>) => {
    render(
      <DeclarationFormSection
        type={DeclarationFormType.Other}
        info={occupation}
        onEdit={() => {}}
        {...props}
      />,
      { wrapper: Application },
    );
  };

  test('says what was answered, and leaves out what was not asked', () => {
    // Only source '1' is in the dictionary; the unknown '9' has to show as a dash, hence 'Salary,
    // -'.
    const sources = [option('1', 'Salary', '工资')];
    act(() => void appStore.dispatch(setDict({ SOURCE_OF_FUNDS_LIST: sources })));
    review({ isSingapo: true });
    for (const text of ['STUDENT / NS PERSONNEL', '3 Years 0 Months', 'Salary, -', '1,000.29']) {
      screen.getByText(text);
    }
    expect(screen.queryByText('ACME')).toBeNull();
    expect(screen.queryByText('Employment Pass Expiry Date')).toBeNull();
  });

  // An amount is shown only when the flag is 'N' and there is a limit: 150000 cents become
  // 1,500.00. The flag 'Y' wins over a limit that is present.
  test.each([
    [{ determineLimitFlag: 'N', preCreditLimit: 150000 }, '1,500.00'],
    [{ determineLimitFlag: 'Y', preCreditLimit: 150000 }, 'Let Velk determine'],
    [{ determineLimitFlag: 'N' }, 'Let Velk determine'],
  ])('of the limit in %j says %s', (info, text) => {
    review({ type: DeclarationFormType.Personal, info });
    screen.getByText(text);
  });

  test('has a card for documents only if there are some to show', () => {
    const files = [{ attachedName: 'bill.pdf' }];
    const kind = { value: files, lable: 'apply_form_id_number' } as const;
    const type = DeclarationFormType.Upload;
    // 'Edit' belongs to the card, so its absence shows that no empty card is left behind when
    // every kind is hidden.
    review({ type, filesList: [{ ...kind, show: false }] });
    expect(screen.queryByText('Edit')).toBeNull();
    review({ type, filesList: [{ ...kind, show: true }] });
    screen.getByText('bill.pdf');
  });
});
