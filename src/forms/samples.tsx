/*
 * Builds live examples of the form fields, price and PIN entry, the code sheet, the result views
 * and the document viewer, grouped by key in `formSampleGroups`. Small components hold the state
 * that a field needs around it, and timers and fixed answers take the place of the server for the
 * captcha and the code sheet. What needs a navigator is put in a `Frame`, which gives it a
 * navigation tree of its own.
 */
import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { colors } from '@/design/colors';
import { useOtpSession } from '@/hooks';
import { Button } from '@/kit/buttons/Button';
import { VStack } from '@/kit/layout/VStack';
import { useToast } from '@/kit/overlays/useToast';
import type { Sample } from '@/kit/samples/Sample';
import { Text } from '@/kit/text/Text';
import { OTPInputPanel } from './codeSheet/OTPInputPanel';
import { PDFViewer, type PDFViewerParams } from './documents/PDFViewer';
import {
  createValidationResolver,
  FormCaptcha,
  FormCheckbox,
  FormDatePicker,
  FormInput,
  FormMultiSelect,
  FormPhoneAreaInput,
  FormPhoneSearchInput,
  FormPinField,
  FormPriceInput,
  FormRadio,
  FormSelect,
  FormSlider,
  FormSubmitButton,
  FormTabSelect,
  useAppForm,
} from './form';
import { ResultBadge } from './results/ResultBadge';
import { ResultPage, type ResultPageProps } from './results/ResultPage';

/**
 * Imitates the time that a server takes to answer.
 */
const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * Values are loosely typed, so the compiler doesn't compare the field names below with those in
 * the resolver; a misspelt name shows only when the form runs.
 */
type Application = Record<string, unknown>;

/**
 * Built once, outside the component, so that renders share it. `office`, `expiry` and `limit` have
 * no rule here. `purposes` starts as an empty list and `agreed` as "N", so both fail until the
 * user changes them.
 */
const resolver = createValidationResolver<Application>((v) =>
  v.object({
    name: v.string().required(),
    email: v
      .string()
      .required()
      .matches(/^\S+@\S+$/, 'This is not an email address / 请输入正确的邮箱'),
    password: v.string().required(),
    nationality: v.string().required(),
    purposes: v.array().min(1),
    gender: v.string().required(),
    housing: v.string().required(),
    birthday: v.string().required(),
    mobile: v.string().required(),
    captcha: v.string().required(),
    agreed: v.string().oneOf(['Y'], 'Please agree first / 请先同意'),
  }),
);

/**
 * Submitting ends in one of two toasts: the number of values when the resolver accepts them, or
 * else the message of the first error alone.
 */
function ApplicationForm() {
  const toast = useToast();
  const { control, handleSubmit } = useAppForm<Application>({ resolver });
  const submit = handleSubmit(
    (values) => toast.show(`Sent ${Object.keys(values).length} values`),
    (errors) => toast.show(String(Object.values(errors)[0]?.message)),
  );

  // The submit button is told of `name` and `email` only. The other demands are left to the
  // resolver, whose complaint the error toast shows.
  return (
    <VStack style={{ gap: 20 }}>
      <FormInput control={control} name="name" label="Name / 姓名" autoCapitalize="characters" />
      <FormInput
        control={control}
        name="email"
        label="Email / 邮箱"
        subLabel="Statements go here"
        keyboardType="email-address"
      />
      <FormInput control={control} name="password" label="Password / 密码" isPassword />
      <FormPhoneSearchInput control={control} name="mobile" label="Mobile / 手机" />
      <FormPhoneAreaInput
        control={control}
        name="office"
        label="Office"
        defaultValue="65 61234567"
      />
      <FormSelect
        control={control}
        name="nationality"
        label="Nationality / 国籍"
        dictType="NATIONALITY"
        dictTopType="COUNTRY_CODE_ISO2_HEADER"
      />
      <FormMultiSelect
        control={control}
        name="purposes"
        label="Purposes / 用途"
        defaultValue={[]}
        dictType="REMITTO_TRANSFER_PURPOSE"
      />
      <FormTabSelect
        control={control}
        name="housing"
        label="Home / 住房"
        dictType="RESIDENT_TYPE"
      />
      <FormRadio
        control={control}
        name="gender"
        label="Gender / 性别"
        options={[
          { value: 'F', label: 'Female / 女' },
          { value: 'M', label: 'Male / 男' },
        ]}
      />
      <FormDatePicker
        control={control}
        name="birthday"
        label="Date of Birth / 出生日期"
        maximumYear={-18}
        defaultSelectType="max"
      />
      <FormDatePicker control={control} name="expiry" label="Expiry" defaultValue="2030-01-05" />
      <FormSlider
        control={control}
        name="limit"
        limitData={{ preCreditLimitMin: 500, preCreditLimitMax: 150000 }}
      />
      <CaptchaField control={control} />
      <FormCheckbox control={control} name="agreed" defaultValue="N" alignTop>
        I have read the Terms & Conditions and agree that my details are checked. 本人已阅读并同意。
      </FormCheckbox>
      <FormSubmitButton control={control} requires={['name', 'email']} onPress={submit}>
        Submit / 提交
      </FormSubmitButton>
    </VStack>
  );
}

/** A grey square stands for the server's image. */
const GREY_IMAGE = 'R0lGODlhAQABAIAAAMLCwgAAACH5BAAAAAAALAAAAAABAAEAAAICRAEAOw==';

/**
 * Plays the server's part for the captcha: `load` reports loading for a second and then gives the
 * image. The image is the same each time, so a reload shows only in the loading state.
 */
function CaptchaField({ control }: Pick<ReturnType<typeof useAppForm>, 'control'>) {
  const [image, setImage] = useState('');
  const [isLoading, setLoading] = useState(false);
  const load = async () => {
    setLoading(true);
    await wait(1000);
    setImage(GREY_IMAGE);
    setLoading(false);
  };

  return (
    <FormCaptcha
      control={control}
      name="captcha"
      label="Captcha / 验证码"
      captchaImg={image}
      captchaLoading={isLoading}
      getCaptchaFun={load}
    />
  );
}

/**
 * Has a form of its own, apart from the one above, with neither resolver nor submit button,
 * because nothing here is meant to be sent.
 */
function DisabledFields() {
  const { control } = useAppForm<Application>();
  return (
    <VStack style={{ gap: 20 }}>
      <FormInput control={control} name="a" label="Read only" defaultValue="Ann Lee" isReadOnly />
      <FormInput control={control} name="b" label="Disabled" defaultValue="Ann Lee" isDisabled />
      <FormSelect control={control} name="c" label="Select" options={[]} isDisabled />
      <FormPhoneSearchInput control={control} name="d" label="Mobile" isDisabled />
      <FormDatePicker control={control} name="e" label="Date" isDisabled />
      <FormCheckbox control={control} name="f" label="Checkbox" isDisabled />
    </VStack>
  );
}

/**
 * Screen names with their parameters. The `name` of each `Stack.Screen` below must be one of these
 * keys. All frames share this one `Stack`, but each has its own container and so its own
 * navigation state.
 */
type FrameRoutes = { Screen: undefined; PDFViewer: PDFViewerParams };
const Stack = createNativeStackNavigator<FrameRoutes>();

/** A small screen of its own inside the page, for what needs a navigator or a whole screen. */
function Frame({ height, children }: { height: number; children: ReactNode }) {
  // The independent tree cuts the frame off from the navigation around it; without it, React
  // Navigation refuses a container nested in another. The fixed height gives the navigator room to
  // fill. Document titles are off so that a sample doesn't rename the browser's page on the web.
  // The children must be `Stack.Screen` elements, as a navigator accepts no ordinary views.
  return (
    <View style={{ height, overflow: 'hidden' }}>
      <NavigationIndependentTree>
        <NavigationContainer documentTitle={{ enabled: false }}>
          <Stack.Navigator>{children}</Stack.Navigator>
        </NavigationContainer>
      </NavigationIndependentTree>
    </View>
  );
}

/**
 * Makes a check that returns a message, or an empty string when the text passes. Commas go first,
 * as `Number('9,000')` is NaN and NaN is never over the limit. With a limit of 5000, "9,000" gets
 * the message, while "5,000" and an empty text, which counts as 0, pass.
 */
const atMost = (limit: number) => (text: string) =>
  Number(text.replaceAll(',', '')) > limit ? `At most ${limit} / 最多 ${limit}` : '';

/**
 * Two price inputs share a limit of 5000. The suggested amount 9000 lies above it on purpose, so
 * that the message can be tried out; the second input shows a fixed amount that can't be edited.
 */
function PriceScreen() {
  const toast = useToast();
  const shared = {
    autoFocus: false,
    checkInput: atMost(5000),
    onConfirm: (amount: number) => void toast.show(`Confirmed ${amount}`),
  };
  return (
    <VStack style={{ gap: 16, padding: 16, backgroundColor: colors.background.white }}>
      <FormPriceInput
        {...shared}
        currency="SGD"
        money2usa
        recommendPrice={{ open: 1, data: ['50', '100', '9000'] }}
      />
      <FormPriceInput {...shared} currency="MOP" isUpi defaultValue="1234.5" disabled />
    </VStack>
  );
}

/**
 * Steps through the error states without a real PIN: the count runs 0, 1, 2 and back to 0, as (2 +
 * 1) % 3 is 0. The error flag is therefore off at each third change.
 */
function PasswordEntry() {
  const [attempts, setAttempts] = useState(0);
  return (
    <View style={{ height: 480 }}>
      <FormPinField
        onChange={() => setAttempts((count) => (count + 1) % 3)}
        passwordInconsistencyFlag={attempts > 0}
        errNumber={attempts}
      />
    </View>
  );
}

/**
 * Walks through a code session with a made-up server. The button starts it, the session's
 * `panelProps` drive the panel, and a verified code ends in a toast. Each instance has its own
 * session, so the variants with and without resend don't affect each other.
 */
function CodeSheet({ showResent }: { showResent: boolean }) {
  const toast = useToast();
  // Stands for the request that sends a code. The short interval of 5 seconds lets the resend
  // state be seen without a long wait.
  const { panelProps, start } = useOtpSession(async () => {
    await wait(300);
    return { otpPrefix: 'KXTB', phoneNum: '91234567', phoneCode: '+65', resendIntervalSeconds: 5 };
  });
  // Accepts one code only. Any other rejects with an object that carries its text in `msg`,
  // instead of resolving to false.
  const verify = async (code: string) => {
    await wait(600);
    if (code === '123456') return true;
    throw { msg: 'The code is wrong. Type 123456. / 验证码错误' };
  };

  return (
    <>
      <Button variant="secondary" onPress={start}>
        {showResent ? 'Code sheet' : 'Code sheet without resend'}
      </Button>
      <OTPInputPanel
        {...panelProps}
        showResent={showResent}
        onSubmit={verify}
        onOk={() => void toast.show('Verified')}
      />
    </>
  );
}

/**
 * `ResultPage` fills its parent through `flex: 1`, so it needs a parent of definite height to show
 * its scrolling part and its button bar as on a real screen.
 */
function ResultScreen(props: ResultPageProps) {
  return (
    <View style={{ height: 620 }}>
      <ResultPage {...props} />
    </View>
  );
}

/**
 * `ResultPage` draws a button only when its action is a function, so even a button that leads
 * nowhere needs one.
 */
const doNothing = () => {};

/** One page with a line of text. */
const PDF_FILE = [
  '%PDF-1.4',
  '1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj',
  '2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj',
  '3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 300 200]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>endobj',
  '4 0 obj<</Length 44>>stream',
  'BT /F 18 Tf 20 100 Td (Statement of May) Tj ET',
  'endstream endobj',
  '5 0 obj<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>endobj',
  'trailer<</Root 1 0 R>>',
].join('\n');

/**
 * The parameters are initial ones: they count when the screen is first created, so each document
 * gets a frame of its own instead of new parameters for an old one.
 */
const documentSample = (params: PDFViewerParams) => (
  <Frame height={420}>
    <Stack.Screen name="PDFViewer" component={PDFViewer} initialParams={params} />
  </Frame>
);

/**
 * Samples by group, in the order listed. The elements are created when the module loads, but their
 * components start running only once something renders them. The two result pages cover both forms
 * of `desc`, rows and plain text. The two documents cover both outcomes: one is carried whole
 * inside its address and needs no network, the other points to a local port where no server is
 * expected, to bring up the failure view.
 */
export const formSampleGroups: Readonly<Record<string, readonly Sample[]>> = {
  forms: [
    { title: 'A form with every field', element: <ApplicationForm /> },
    { title: 'Fields that take no input', element: <DisabledFields /> },
  ],
  amounts: [
    {
      title: 'FormPriceInput',
      element: (
        <Frame height={460}>
          <Stack.Screen name="Screen" component={PriceScreen} />
        </Frame>
      ),
    },
    { title: 'FormPinField', element: <PasswordEntry /> },
  ],
  codes: [
    {
      title: 'OTPInputPanel',
      element: (
        <>
          <CodeSheet showResent />
          <CodeSheet showResent={false} />
        </>
      ),
    },
  ],
  results: [
    {
      title: 'ResultBadge',
      element: (
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <ResultBadge status="success" />
          <ResultBadge status="warning" />
          <ResultBadge status="error" />
          <ResultBadge status="pending" size={48} />
        </View>
      ),
    },
    {
      title: 'ResultPage: rows and two buttons',
      element: (
        <ResultScreen
          title="Payment Successful / 支付成功"
          price="1234.5"
          currency="SGD"
          titleSub="to Kopi & Toast Pte Ltd"
          desc={[
            { label: 'Transaction Number', value: '2026052100012345678', showCopy: true },
            { label: 'Fee', value: 0, isAmount: true },
            { label: 'Note', value: '' },
          ]}
          btnText="Done / 完成"
          btnFun={doNothing}
          btnTextSub="View bill"
          btnFunSub={doNothing}
        />
      ),
    },
    {
      title: 'ResultPage: text and one button',
      element: (
        <ResultScreen
          status="error"
          title="Payment Failed"
          customTitleSub={<Text color="text-link">Contact us</Text>}
          desc="Your bank declined the payment. Nothing was debited. / 银行拒绝了此次付款。"
          btnText="Try again"
          btnFun={doNothing}
        />
      ),
    },
  ],
  documents: [
    {
      title: 'PDFViewer',
      element: documentSample({ url: `data:application/pdf,${PDF_FILE}`, title: 'Statement' }),
    },
    {
      title: 'PDFViewer: failure',
      element: documentSample({ url: 'http://localhost:1/gone.pdf' }),
    },
  ],
};
