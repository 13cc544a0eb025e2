/*
 * Drives the application through signing up, signing in, replacing a password, biometrics and a
 * change of customers, each as a journey of its own. What the customer sees is awaited on the
 * page, while codes, passwords and consents are read from the sandbox's world, so that a screen
 * claiming success is checked against what was recorded. A code is read only after the step that
 * sends it, then goes in through `typeCode`.
 */
import { consentsOf } from '../sandbox/areas/agreements/records';
import type { PhoneNumber } from '../sandbox/world/findCustomer';
import { journey } from './journey';
import type { Phone } from './Phone';
import { answerCaptcha, beginSignUp, setFirstPassword } from './signUp';

const newcomer: PhoneNumber = { areaCode: '+65', phoneNumber: '91112222' };
const arun: PhoneNumber = { areaCode: '+65', phoneNumber: '87654321' };
const NEW_PASSWORD = 'Brand-New#2027';

const seeTabs = (phone: Phone) => phone.page.getByRole('tab', { name: 'Receive' }).waitFor();

async function openSignIn(phone: Phone): Promise<void> {
  await phone.open();
  await phone.tapButton('Continue');
}

async function typeCode(phone: Phone, code: string): Promise<void> {
  await phone.fillLabel('Please enter the OTP below.', code);
}

journey('A new customer signs up', async (phone) => {
  await beginSignUp(phone, newcomer);
  const code = await phone.readSmsCode();
  // Certain to be wrong: 000000 is typed unless that is the code sent, and then 111111. The right
  // code is read beforehand and has to work after the failed try.
  await typeCode(phone, code === '000000' ? '111111' : '000000');
  await phone.seeText('Incorrect OTP. Please try again.');
  await typeCode(phone, code);

  await setFirstPassword(phone, NEW_PASSWORD);

  const { password } = phone.customer(newcomer.phoneNumber);
  if (password !== NEW_PASSWORD) throw new Error('The account was not created.');
  const consents = consentsOf(phone.sandbox.world());
  // The consent may come later than the password, so it is polled for. Each poll looks at the same
  // `consents`, which therefore has to be the list that the world adds to.
  await phone.waitForServer(
    () => consents.some(({ mobileNo }) => mobileNo === newcomer.phoneNumber),
    'The consent was not recorded.',
  );
});

journey('Signing in takes a code when the server asks for it', async (phone) => {
  await phone.signIn(arun.phoneNumber);
  await typeCode(phone, await phone.readSmsCode());
  await seeTabs(phone);
});

journey('A forgotten password is replaced', async (phone) => {
  await openSignIn(phone);
  await phone.tapButton('Forgot Password?');
  await answerCaptcha(phone, arun);
  await phone.tapButton('Confirm');
  await typeCode(phone, await phone.readSmsCode());

  // The blank is left out, and what follows it is not lost.
  const password = phone.page.getByPlaceholder('Please set your password');
  await password.click();
  // Typed key by key, as `fill` would put in the whole text at once. Of these 15 characters the 14
  // of NEW_PASSWORD have to remain, or the second field wouldn't match.
  await password.pressSequentially('Brand- New#2027');
  await phone.fillLabel('Please enter your password again', NEW_PASSWORD);
  await phone.tapButton('Confirm');
  await phone.seeText('New password set successfully!');

  await phone.enterLogin(arun.phoneNumber, NEW_PASSWORD);
  await typeCode(phone, await phone.readSmsCode());
  await seeTabs(phone);
});

journey('Biometrics stand in for the password at the next start', async (phone) => {
  await phone.open('/loginsetting');
  await phone.logIn();
  await phone.page.getByRole('switch').click();
  await phone.tapButton('Touch the sensor');
  await phone.page.getByRole('switch', { checked: true }).waitFor();
  // The next `open` loads the page anew, so the setting must be in storage by then. The pattern
  // expects a backslash before the quote because the stored state is JSON within JSON.
  await phone.page.waitForFunction(() =>
    /hasOpenBiometricLogin\\":true/.test(localStorage.getItem('persist:root') ?? ''),
  );

  await phone.open();
  await phone.tapButton('Cancel');
  await phone.seeText('+65 ****4567');
  await phone.tapButton('Login with Touch or Face ID');
  await phone.tapButton('Touch the sensor');
  await seeTabs(phone);
});

journey('The next customer sees nothing of the last one', async (phone) => {
  await phone.signIn();
  await phone.seeText('Solvane Card (1848)');
  await phone.page.getByRole('tab', { name: 'Profile' }).click();
  await phone.tapButton('Log out');
  await phone.tapButton('Confirm');

  // Holds the new customer's cards back for two seconds. Her name appears meanwhile, and anything
  // left of the last customer would still be on the screen when its text is read.
  phone.orderFault({
    path: '/velk-service-user/customer/card/collect/queryList/v5',
    delay: 2_000,
  });
  await phone.enterLogin('82345678');
  await phone.seeText('Mei Lim');
  const screen = await phone.page.locator('body').innerText();
  if (/Grace|Solvane|1848/.test(screen)) throw new Error('The last customer still shows.');
  await phone.seeText('Velk Everyday Card (2765)');
});
