/*
 * Runs the steps of the application forms as an applicant would, and checks that what stands on
 * the screen and what a save sends are the same. A table of rows says how a step is opened,
 * changed and saved, and the shared tests take their cases from it; the tests after them cover
 * single situations such as slow saves, another customer or a correction from the summary. Calls
 * to the server wait until a test answers them, so the order of the answers is part of what is
 * tested. The rows and tests share one store, which is emptied and filled again before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { option } from '@/engine/dictionary/dictionaryEntries';
import { setDict } from '@/engine/dictionary/dictStateSlice';
import { ENV } from '@/engine/environment/env';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { writeDate } from '@/i18n/writeDate';
import { pickDocument } from '@/platform/documentPicker';
import { putFile } from '@/platform/fileSystem';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';
import { whatStands } from '@/testing/whatStands';
import { getApplyStepRegistration } from './offers/applyStepJump';

// Jest lifts these calls above the imports, so the forms get the replacements when they load. What
// the picker returns is set by the row that adds a document.
jest.mock('@/platform/documentPicker', () => ({ pickDocument: jest.fn() }));
jest.mock('@/platform/fileDigest', () => ({ fileDigest: async () => 'digest' }));
// The rest of the module stays real. `putFile` has no result of its own here and gets one before
// each test.
jest.mock('@/platform/fileSystem', () => ({
  ...jest.requireActual('@/platform/fileSystem'),
  discardFile: jest.fn(),
  putFile: jest.fn(),
}));

const { server, answer } = prepareScreenTests();
const { actions } = cardApplyProcessSlice;
const { dispatch } = appStore;

/** How long a dialog or a sheet needs to close. */
const DIALOG_MS = 1000;

const QUERY = '/queryApplicationbyStep/v4';

/** Every code reads as itself, so that what is saved of a choice can be found on the screen. */
const tables = {
  GENDER: ['WOMAN', 'MAN'],
  MARITAL_STATUS: ['SINGLE', 'MARRIED'],
  COUNTRY_CODE_ISO2: ['SG', 'MY', 'TH', 'CN'],
  COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_NON_PIREL: ['MY', 'TH'],
  HOME_COUNTRY_ID_TYPE: ['HOME ID', 'HOME PASS'],
  JOB_INDUSTRY: ['TRADE', 'CRAFT'],
  PROFESSION: ['BAKER', 'MILLER'],
  JOB_SENIORITY_LIST: ['JUNIOR', 'SENIOR'],
  YEARDATA: ['2 YEARS', '3 YEARS'],
  MONTHSDATA: ['4 MONTHS', '5 MONTHS'],
  PURPOSE_OF_ACCOUNT_LIST: ['SPENDING', 'SAVING'],
  SOURCE_OF_FUNDS_LIST: ['WAGE', 'RENT'],
  SOURCE_OF_FUNDS_COUNTRY_LIST: ['FROM MY', 'FROM TH'],
  SOURCE_OF_WEALTH_LIST: ['WORK', 'HEIRLOOM'],
  PHONEAREACODES: ['+65', '+86'],
};

/**
 * Serves as both the home and the mailing address. Their fields begin with the same texts, so
 * after `fillLast` a difference between the two comes from the entry alone.
 */
const tampines = {
  country: 'SG',
  postal: '520101',
  block: '101',
  street: 'TAMPINES ST 11',
  floor: '05',
  unit: '12',
  building: 'OLD TOWER',
};

/** What the application held when it was left the last time. */
const saved = {
  channelApplyNo: 'A1',
  custName: 'TAN MEI',
  gender: 'WOMAN',
  birthDate: '1990-04-18',
  maritalStatus: 'SINGLE',
  residentialStatus: 'A',
  nationality: 'MY',
  passport: 'K1234567',
  passportExpiryDate: '2031-05-06',
  homeCountryIdType: 'HOME ID',
  homeCountryIdNumber: 'E5',
  email: 'OLD@A.SG',
  mobile: '+65 91234567',
  residentAddress: tampines,
  billingAddress: tampines,
  sameResidentialFlag: 'N',
  selfEmployment: 'N',
  companyName: 'OLD BAKERY',
  jobIndustry: 'TRADE',
  profession: 'BAKER',
  jobSeniorityList: ['JUNIOR'],
  serviceYears: '2 YEARS',
  serviceMonths: '4 MONTHS',
  incomeYear: 5000000,
  purposeOfAccountList: ['SPENDING'],
  sourceOfFundsList: ['WAGE'],
  sourceOfFundsCountryList: ['FROM MY'],
  sourceOfWealthList: ['WORK'],
  empPassExpiryDate: '2030-01-02',
  determineLimitFlag: 'N',
  preCreditLimit: 500000,
  preNameOnCard: 'TAN MEI',
};

/**
 * One row of the table. `open` must end with the step on the screen and its record answered,
 * because the tests type straight away. `enter` is called with several words in one test and must
 * replace or add to what the word before has left. `detours` must end at the choice they began
 * with, since the entries are compared before and after.
 */
type Step = {
  /** Opens the application that was left, at this step. */
  open: () => Promise<void>;
  /**
   * The address to which the step's save goes. Steps of one form share it, so a count of its calls
   * includes saves of the neighbouring steps.
   */
  path: string;
  /** What the step saves of the applicant. */
  fields: readonly string[];
  /** Corrects something; another word makes another entry. */
  enter: (word: string) => Promise<void>;
  /** The taps that choose something that takes fields away, and choose back. */
  detours?: Readonly<Record<string, readonly (string | RegExp)[]>>;
  /** What the step waits for when it is opened again. */
  reopen?: () => Promise<unknown>;
  /** It asks for changes, and never shows those of the last time. */
  opensEmpty?: boolean;
};

/**
 * Jumps by way of the step registration of the form in front. Without a registration nothing
 * happens, and a form built on `useFormSteps` ignores a name that isn't in its table, so a
 * misspelt step shows itself only in what the test does next.
 */
async function showStep(step: string): Promise<void> {
  await act(async () => getApplyStepRegistration()?.jump(step));
  await pass();
}

/** Opens a step of a form that begins with its first field. */
const stepOf =
  (
    screenName: 'ApplyCardManual' | 'ApplyCardJumio',
    step: string,
    record: ApplicationRecord = saved,
  ) =>
  async () => {
    // The order matters: the form first asks for the latest application, then for its record, and
    // the jump comes once its first step has what it begins with.
    await openScreen(screenName);
    await answer('/queryLastestApplication', { channelApplyNo: 'A1' });
    await answer(QUERY, record);
    await showStep(step);
  };

/** Both addresses have the same fields. */
async function fillLast(field: string, text: string) {
  // The home address comes first and the mailing address last, so this changes the mailing one
  // while both are shown.
  fireEvent.changeText(screen.getAllByLabelText(field).at(-1) as never, text);
  await pass();
}

/** Opens a step of the form that the register has filled in. */
const myInfoStep = (step: string) => async () => {
  // Set before the screen opens, so that the form finds the number when it first renders.
  dispatch(actions.setMyinfoApplyNo('M1'));
  await openScreen('MyInfoForm', { step });
  await answer(QUERY, saved);
};

/**
 * The name stands in all three fields because `unseenIn` looks for every value of a saved file on
 * the screen, where `documents` finds it as the name in the label of the remove button.
 */
const heldFile = (name: string) => ({
  attachedName: name,
  attachedImage: name,
  imageTempUrl: name,
});

/** The step asks for the documents that the server holds each time it opens. */
const answerDocuments = (...names: string[]) =>
  answer(QUERY, { ...saved, incomeProofFiles: names.map(heldFile) });

const addressStep = {
  fields: ['residentAddress', 'billingAddress'],
  enter: (word: string) => fillLast('Unit Number', word),
  detours: {
    'the mailing choice': ['Non-Singapore Region', 'I got it', 'Singapore Region'],
  },
};
/**
 * The order of the fields counts. The income step takes the first four, up to `jobSeniorityList`,
 * and a test from the summary drops the last, `empPassExpiryDate`. A new field belongs between
 * them.
 */
const occupationStep = {
  fields: [
    ...['companyName', 'jobIndustry', 'profession', 'jobSeniorityList', 'serviceYears'],
    ...['serviceMonths', 'incomeYear', 'purposeOfAccountList', 'sourceOfFundsList'],
    ...['sourceOfFundsCountryList', 'sourceOfWealthList', 'empPassExpiryDate'],
  ],
  enter: (word: string) => fill('Employer', word),
  detours: { 'self-employment': [/self-employed/i, /self-employed/i] },
};
const cardStep = {
  fields: ['preNameOnCard', 'preCreditLimit'],
  enter: (word: string) => fill('Embossed Name on Card', word),
};

const MANUAL = '/saveApplication/manual/v2';
const JUMIO = '/saveApplication/jumio';
const MYINFO = '/saveApplication/myinfo/v4';

/** Each step of each form has a row. */
const steps: Readonly<Record<string, Step>> = {
  'by hand: person': {
    open: stepOf('ApplyCardManual', 'ManualPersonInfo'),
    path: MANUAL,
    fields: [
      ...['custName', 'gender', 'birthDate', 'maritalStatus', 'nationality', 'passport'],
      ...['passportExpiryDate', 'homeCountryIdType', 'homeCountryIdNumber', 'email', 'mobile'],
    ],
    enter: (word) => fill('Passport Number', word),
    detours: { 'the residential status': ['Singaporean', 'Others'] },
  },
  'by hand: address': {
    ...addressStep,
    open: stepOf('ApplyCardManual', 'ManualAddressInfo'),
    path: MANUAL,
  },
  'by hand: occupation': {
    ...occupationStep,
    open: stepOf('ApplyCardManual', 'ManualOtherInfo'),
    path: MANUAL,
  },
  'by hand: documents': {
    open: async () => {
      await stepOf('ApplyCardManual', 'ManualPersonInfo')();
      // The first step has been saved.
      dispatch(actions.setChannelApplyNo('A1'));
      // `useQueryApplication` asks the server for a later step only when the store holds an
      // application number; otherwise it returns the draft, and no call would wait for the answer
      // below.
      await showStep('ManualUpload');
      await answerDocuments('PAY.PDF');
    },
    // By now the test has saved a file under the word WRONG, so the server holds it beside the
    // first one. The name must match the word that the test enters.
    reopen: () => answerDocuments('PAY.PDF', 'WRONG.PDF'),
    path: MANUAL,
    fields: ['incomeProofFiles'],
    enter: async (word) => {
      jest.mocked(pickDocument).mockResolvedValue({
        uri: `file:///${word}.PDF`,
        name: `${word}.PDF`,
        size: 20_000,
        mimeType: 'application/pdf',
      });
      // Several kinds of documents can offer this button. The first one is taken, and `fields`
      // must name the kind it stands for.
      fireEvent.press(screen.getAllByText(/10MB Max/)[0] as never);
      await pass();
      await press('Upload PDF');
    },
  },
  'by hand: card': {
    ...cardStep,
    open: stepOf('ApplyCardManual', 'ManualCardPersonal'),
    path: MANUAL,
  },
  'checked: person': {
    open: stepOf('ApplyCardJumio', 'JumioPersonInfo'),
    path: JUMIO,
    fields: ['homeCountryIdNumber', 'email', 'mobile'],
    enter: (word) => fill('Home Country ID Number', word),
  },
  'checked: address': {
    ...addressStep,
    open: stepOf('ApplyCardJumio', 'JumioAddressInfo'),
    path: JUMIO,
  },
  'checked: card': {
    ...cardStep,
    open: stepOf('ApplyCardJumio', 'JumioCardPersonal'),
    path: JUMIO,
  },
  'from the register: contact': {
    open: myInfoStep('1'),
    path: MYINFO,
    fields: ['passport', 'passportExpiryDate', 'email', 'mobile'],
    enter: (word) => fill('Email Address', `${word}@A.SG`),
  },
  'from the register: address': {
    ...addressStep,
    open: myInfoStep('2'),
    path: MYINFO,
    detours: {
      'the mailing address': ['Same as Residential Address', 'Another Mailing Address'],
    },
  },
  'from the register: income': {
    open: myInfoStep('3'),
    path: MYINFO,
    fields: occupationStep.fields.slice(0, 4),
    enter: (word) => fill('Employer Name', word),
  },
  'from the register: card': { ...cardStep, open: myInfoStep('5'), path: MYINFO },
  'of customers: contact': {
    // This form shows nothing of the record, so every field that a save needs is filled in here.
    // Otherwise pressing on would stop at the empty ones.
    open: async () => {
      await openScreen('ApplyCardECM');
      await answer('/exists/queryCustomerInfo', saved);
      await press('Edit');
      await press('Please select Country');
      await press('SG');
      await fill('Postal Code', '520101');
      await fill('Block / House No.', '101');
      await fill('Street Name', 'TAMPINES ST 11');
      await fill('Floor Number', '05');
      await fill('Unit Number', '12');
      await fill('Email Address', 'NEW@A.SG');
    },
    path: '/exists/saveApplication',
    fields: ['billingAddress', 'email'],
    enter: (word) => fill('Street Name', word),
    detours: {
      'the country': ['SG', 'MY', 'MY', 'SG'],
    },
    opensEmpty: true,
  },
};

/** The button that goes on may be busy, and dialogs take a moment to go. */
async function entries(): Promise<string[]> {
  await pass(DIALOG_MS);
  return [...whatStands().filter((text) => text !== 'Next'), ...documents()];
}

/** They stand there as pictures. */
const documents = (): string[] =>
  screen
    .queryAllByLabelText(/^Remove .*PDF/)
    .map(({ props }) => props.accessibilityLabel.replace('Remove ', ''));

/**
 * Comparing the type by its name finds the native inputs and passes over the components around
 * them, which would give the same text again. Empty inputs are left out.
 */
const typedTexts = (): string[] =>
  screen.root
    .findAll(({ type, props }) => String(type) === 'TextInput' && Boolean(props.value))
    .map(({ props }) => props.value);

/** Saves the step: what the server receives is what stood on the screen, all of it and no more. */
async function save({ path, fields }: Pick<Step, 'path' | 'fields'>) {
  // Both lists are read before the tap, because the form moves on as soon as the save is answered.
  const stood = await entries();
  const entered = [...typedTexts(), ...documents()];
  await press('Next');
  const received = await answer(path, { channelApplyNo: 'A1' });
  // A field that is absent is caught first. The second check puts the field's name in both lists,
  // so that a failure tells which field holds a value that the applicant couldn't see.
  for (const field of fields) {
    expect(received).toHaveProperty(field);
    expect([field, ...unseenIn(received[field], stood)]).toEqual([field]);
  }
  // The other direction: no typed text or document may be lost on the way. A part of the body is
  // enough, so 50000 is found in an amount of 5000000 cents.
  expect(entered.filter((text) => !JSON.stringify(received).includes(text))).toEqual([]);
  return received;
}

/**
 * Goes down through lists and objects to the single values and returns those that can't be found.
 * An empty list or object has none, and so passes.
 */
function unseenIn(received: unknown, stood: readonly string[]): unknown[] {
  if (received && typeof received === 'object') {
    return Object.values(received).flatMap((each) => unseenIn(each, stood));
  }
  // One reading is enough, but all of its words must stand on the screen, each as a text of its
  // own.
  const isSeen = readings(received).some((words) => words.every((word) => stood.includes(word)));
  return isSeen ? [] : [received];
}

/** How a value may read: amounts come in cents, phone numbers stand in two fields. */
function readings(value: unknown): string[][] {
  // For example, 5000000 may read 50000 or 50,000.00, and +65 91234567 may stand as +65 and
  // 91234567. An empty value leaves the first reading without words, which counts as seen.
  const text = String(value);
  return [
    [text].filter(Boolean),
    text.split(' '),
    [String(Number(value) / 100)],
    [(Number(value) / 100).toLocaleString('en', { minimumFractionDigits: 2 })],
    [writeDate(text, 'DD MMM YYYY', 'en') ?? ''],
  ];
}

/** Photographs a proof of the home address, in place of the one before. */
const takeProof = (country: string, file: string) =>
  act(() => {
    dispatch(
      actions.setOcrInfoData({
        ocrAttachedImage: file,
        ocrFileurl: `file:///${file}`,
        ocrCountryName: country,
      }),
    );
  });

beforeEach(() => {
  ENV.appMode = 'uat';
  const entries = Object.entries(tables).map(([table, codes]) => [
    table,
    codes.map((code) => option(code, code)),
  ]);
  dispatch(setDict(Object.fromEntries(entries)));
  // The store lives on from one test to the next. It is emptied before the card and the proof are
  // put in, so that clearing can't touch them.
  dispatch(actions.clearApplication());
  dispatch(actions.clearApplayCardDraftData());
  dispatch(
    actions.setAppliedRovuv([{ productId: 2, channelCreditCardId: 1, channelCardName: 'Card' }]),
  );
  takeProof('SG', 'file-1');
  dispatch(userSlice.actions.updateLoginStatus(true));
  // The digits are those of `saved.mobile`, so the phone number reads the same whether `getData`
  // prefers the customer's own or the one in the record.
  UserInfoService.getInstance().saveUserInfo({
    userId: 7,
    areaCode: '+65',
    phoneNumber: btoa('91234567'),
  });
  appConfigCache.update({ openManualST: 1 });
  // Gives the block and street that `tampines` has, so a lookup by postal code changes nothing
  // that a test compares.
  server.when('/utils/addressLookup', (call) =>
    call.answer({ address: { building_number: '101', street: 'TAMPINES ST 11' } }),
  );
  jest.mocked(putFile).mockResolvedValue({ status: 200 });
  // An uploaded file comes back in the same shape as one that the server held before, under the
  // name that was sent.
  server.when('/fileUpload', (call) => call.answer(heldFile(call.body.attachedName)));
  server.when('/fileSelect', (call) => call.answer({ imageTempUrl: 'seen' }));
  // The limit in `saved`, 500000, lies within this range.
  server.when('/preCreditLimit/range', (call) =>
    call.answer({ preCreditLimitMin: 100000, preCreditLimitMax: 900000 }),
  );
});
afterEach(() => appConfigCache.update({ openManualST: 0 }));

describe.each(Object.entries(steps))('%s', (_, step) => {
  test('nothing entered while it is saved, and all that is entered after a failure', async () => {
    await step.open();
    await step.enter('NEW');
    const stood = await entries();
    await press('Next');
    // A locked field may make the helper fail, which is as good as an entry without effect. The
    // comparison below decides.
    await step.enter('LATE').catch(() => {});
    // The first tap is enough: it is the one that would take fields away while the save is on its
    // way.
    for (const [tap = ''] of Object.values(step.detours ?? {})) await press(tap);
    expect(await entries()).toEqual(stood);
    // The save fails here, after which the step must take entries again and send the whole of what
    // stands there.
    server.waitingCallTo(step.path).loseConnection();
    await pass();
    await step.enter('RIGHT');
    await save(step);
  });

  test('resumed, one thing added, saved', async () => {
    await step.open();
    await step.enter('NEW');
    await save(step);
  });

  // The tests are made while the file loads, one for each detour; a step without detours adds
  // none.
  for (const [way, taps] of Object.entries(step.detours ?? {})) {
    test(`entered, then ${way} there and back, saved`, async () => {
      await step.open();
      await step.enter('NEW');
      const stood = await entries();
      // Where a choice opens a list, the taps come in pairs. For the country, SG opens the list
      // and MY is picked, then MY opens it and SG is picked again.
      for (const tap of taps) {
        await press(tap);
        await pass(DIALOG_MS);
      }
      expect(await entries()).toEqual(stood);
      await save(step);
    });
  }
});

// A step that opens empty is left out, since it wouldn't show its earlier entries after going
// back.
test.each(Object.entries(steps).filter(([_, { opensEmpty }]) => !opensEmpty))(
  '%s: saved, back, corrected while an older record arrives, saved',
  async (_, step) => {
    await step.open();
    await step.enter('WRONG');
    const stood = await entries();
    await save(step);
    await press('Back');
    await step.reopen?.();
    expect(await entries()).toEqual(stood);
    await step.enter('RIGHT');
    // This record is older than both corrections. `askServer` lets fields of the answer win over
    // the draft, documents aside, so the step itself must hold on to what was typed before the
    // answer came.
    server.when(QUERY, (call) => call.answer(saved));
    await pass();
    await save(step);
  },
);

test.each([['by hand: address'], ['checked: address'], ['from the register: address']])(
  '%s: saved slowly, gone back and on meanwhile, corrected, saved',
  async (name) => {
    const step = steps[name] as Step;
    await step.open();
    // The steps before have been saved.
    dispatch(actions.setChannelApplyNo('A1'));
    server.when(QUERY, (call) => call.answer(saved));
    await step.enter('WRONG');
    await press('Next');
    await press('Back');
    await press('Next');
    // The server never has two of them, of which either could win.
    expect(server.callsTo(step.path)).toHaveLength(1);
    await answer(step.path, { channelApplyNo: 'A1' });
    // In one form the save waits for the one before, in the other the button does.
    if (screen.queryByText('Next')) await press('Next');
    await answer(step.path, { channelApplyNo: 'A1' });
    await step.enter('RIGHT');
    await save(step);
    // The slow save, the one made on going forward again, and the corrected one. Another would
    // mean that something was sent twice.
    expect(server.callsTo(step.path)).toHaveLength(3);
  },
);

test('what waits to be saved is not saved with the next customer', async () => {
  await TokenService.getInstance().setToken('first');
  const { open, path } = steps['by hand: address'] as Step;
  await open();
  dispatch(actions.setChannelApplyNo('A1'));
  await press('Next');
  await press('Back');
  await press('Next');
  // The customer was 7 until now. The change falls between the two saves, while the second still
  // waits for the first to end.
  UserInfoService.getInstance().saveUserInfo({ userId: 8 });
  await answer(path, { channelApplyNo: 'A1' });
  // The answer to the first save frees the turn, so this is the moment when the second would go
  // out if nothing held it back.
  expect(server.callsTo(path)).toHaveLength(1);
});

test('a line stays as it is while it is converted, and goes as it stands', async () => {
  takeProof('CN', 'file-1');
  const residentAddress = { country: 'CN', line1: '北京路5号' };
  await stepOf('ApplyCardManual', 'ManualAddressInfo', { ...saved, residentAddress })();
  await press('Next');
  await fill('Permanent Home Address', '北京路6号');
  // Throws when the text isn't there, and so checks that the entry made during the conversion had
  // no effect.
  screen.getByDisplayValue('北京路5号');
  // The conversion is answered only now, so the save can't have gone out with the Chinese line.
  server.when('/toPinyin', (call) => call.answer({ pinyin: `PINYIN OF ${call.body.chinese}` }));
  expect(await answer(MANUAL)).toMatchObject({
    residentAddress: { line1: 'PINYIN OF 北京路5号' },
  });
});

test('a mailing address abroad that was typed stays when the home address changes', async () => {
  takeProof('MY', 'file-1');
  const record = {
    ...saved,
    residentAddress: { country: 'MY', line1: '1 JALAN AMPANG' },
    billingAddress: { country: 'TH', line1: '9 SOI RAMA' },
  };
  await stepOf('ApplyCardManual', 'ManualAddressInfo', record)();
  await fill('Permanent Home Address', '2 JALAN AMPANG');
  // The home address carries the new line, while the mailing address must equal the record's,
  // country included.
  expect(await save({ ...addressStep, path: MANUAL })).toMatchObject({
    residentAddress: { country: 'MY', line1: '2 JALAN AMPANG' },
    billingAddress: record.billingAddress,
  });
});

test('asks for what the card needs that is left when a lite one is refused', async () => {
  const card = (id: number, tenRovuvFlag: boolean) => {
    const product = { productId: id, channelCreditCardId: id, tenRovuvFlag };
    return { ...product, productList: [product] };
  };
  dispatch(actions.setAppliedRovuv([card(1, true), card(2, false)]));
  // The marital status is missing from the start. With the lite card among the chosen ones the
  // step is saved without it, which is why the first call can be answered below.
  await stepOf('ApplyCardManual', 'ManualPersonInfo', { ...saved, maritalStatus: undefined })();
  await press('Next');
  await answer(MANUAL, {
    applyRovuvFlag: true,
    applyRovuv: [
      { channelCreditCardId: 1, applyStatus: 'N' },
      { channelCreditCardId: 2, applyStatus: 'Y' },
    ],
  });
  await press('Continue to apply');
  await pass(DIALOG_MS);
  // Going on with card 2 alone asks for the missing field before anything is sent, so the count
  // stays at the one save that was refused in part.
  expect(server.callsTo(MANUAL)).toHaveLength(1);
  screen.getByText(/Please choose Marital/);
});

describe('from the summary', () => {
  /** Opens the summary of what the server holds, in either form. */
  async function openSummary(form: 'Manual' | 'Jumio', record: ApplicationRecord): Promise<void> {
    // The address is saved once on the way, so a correction made from the summary is a second save
    // and shows what is sent again.
    await stepOf(`ApplyCard${form}`, `${form}AddressInfo`, record)();
    dispatch(actions.setChannelApplyNo('A1'));
    await save({ ...addressStep, path: form === 'Manual' ? MANUAL : JUMIO });
    await showStep(`${form}Declaration`);
    await answer(QUERY, record);
  }

  /** Opens one card of the summary to be corrected. */
  async function edit(card: 'person' | 'address' | 'occupation' | 'documents'): Promise<void> {
    // The buttons all read the same, so this list must keep the order of the cards on the summary:
    // the occupation is at 2, the third button.
    const position = ['person', 'address', 'occupation', 'documents'].indexOf(card);
    fireEvent.press(screen.getAllByText('Edit')[position] as never);
    await pass();
  }

  test('a look at another residential status changes nothing in other steps', async () => {
    // `queryInfoOf` counts the status C as `isSingapo`, and the record has no date for an
    // employment pass.
    const record = { ...saved, residentialStatus: 'C', empPassExpiryDate: undefined };
    await openSummary('Manual', record);
    await edit('person');
    await press('Others');
    await press('Back');
    // The answer holds C, and `askServer` writes the saved status into the draft over whatever was
    // looked at.
    await answer(QUERY, record);
    await edit('occupation');
    await save({ path: MANUAL, fields: occupationStep.fields.slice(0, -1) });
  });

  test.each([
    ['the same photo', () => {}, ['file-1']],
    ['another photo', () => takeProof('SG', 'file-2'), ['file-2']],
  ])('an address that is corrected with %s goes with it', async (_, changeProof, sent) => {
    await openSummary('Jumio', saved);
    await edit('address');
    changeProof();
    await fillLast('Unit Number', '99');
    // The proof isn't among the step's `fields`, which `save` looks for on the screen, so it is
    // compared here by itself.
    const { addressProofFiles } = await save({ ...addressStep, path: JUMIO });
    expect(addressProofFiles).toEqual(sent);
  });

  test.each([
    ['taken away', () => press(/^Remove/), ['']],
    ['replaced', async () => takeProof('SG', 'file-2'), ['file-2']],
  ])('the documents go with the proof that was %s', async (_, change, sent) => {
    const record = { ...saved, incomeProofFiles: [heldFile('PAY.PDF')] };
    await openSummary('Manual', record);
    await edit('address');
    await change();
    // Leaves the address without saving, so the server hasn't heard of the change to the proof.
    await press('Back');
    await answer(QUERY, record);
    await edit('documents');
    await answer(QUERY, record);
    // The record says nothing of an address proof, so what is sent here can come only from what
    // was changed on the phone.
    const { addressProofFiles } = await save({ path: MANUAL, fields: ['incomeProofFiles'] });
    expect(addressProofFiles).toEqual(sent);
  });
});
