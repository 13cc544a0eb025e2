/*
 * Plays through the settings of the payment password, of biometric payment and of the login
 * password. The journeys act on the screens through the phone, but prepare and check the payment
 * password in the sandbox's own record, so a message of success alone doesn't satisfy them. A
 * changed login password is proved by signing in with it. Each journey is registered when the
 * module loads and runs later, with a phone of its own.
 */
import { paymentPasswordOf } from '../sandbox/areas/payment-password/PaymentPasswords';
import { DEMO_PASSWORD } from '../sandbox/world/demoCustomers';
import { journey } from './journey';
import type { Phone } from './Phone';

const NEW_PASSWORD = 'Changed#2026';

/** Signs in by way of a link, which opens its screen on top of the tabs. */
async function openAfterLogin(phone: Phone, screen: 'paysetting' | 'loginsetting'): Promise<void> {
  await phone.open(`/${screen}`);
  await phone.logIn();
}

/**
 * Enters the same digits twice. Waiting for the second title keeps the repeated digits from
 * landing on the first screen while it is still there.
 */
async function chooseNewPin(phone: Phone, pin: string): Promise<void> {
  await phone.seeText('Change payment password');
  await phone.tapDigits(pin);
  await phone.seeText('Confirm payment password');
  await phone.tapDigits(pin);
}

/**
 * Compares with what the server holds, so call it only after a text on the screen has shown that
 * the change is through.
 */
function expectPin(phone: Phone, pin: string): void {
  const password = paymentPasswordOf(phone.customer());
  if (password.pin !== pin) throw new Error(`The payment password is ${password.pin}.`);
}

/**
 * Waits for the state instead of reading it once, since the switch may turn only after the server
 * has answered. A state that never comes fails at the step timeout.
 */
const seeSwitch = (phone: Phone, checked: boolean) =>
  phone.page.getByRole('switch', { checked }).waitFor();
const toggle = (phone: Phone) => phone.page.getByRole('switch').click();
const touchSensor = (phone: Phone) => phone.tapButton('Touch the sensor');

journey('A first payment password is set, and biometrics stand in for it', async (phone) => {
  await openAfterLogin(phone, 'paysetting');
  await phone.tapText('Not Enabled');
  await phone.tapDigits('135790');
  await phone.seeText('Please enter your payment password again.');
  // The last digit differs on purpose. After the mismatch 135790 is entered only once more, so the
  // first entry must have been kept.
  await phone.tapDigits('135791');
  await phone.seeText('The passwords you have entered do not match. Please try again.');
  await phone.tapDigits('135790');
  await phone.enterSmsCode();
  await phone.seeText('Would you like to enable biometric payments?');
  // The password is already stored here, before the offer of biometrics is answered.
  expectPin(phone, '135790');
  await phone.tapButton('Confirm');
  await touchSensor(phone);
  await phone.seeText('Change Password');
  await seeSwitch(phone, true);
});

journey('Biometric payment is switched off and on again', async (phone) => {
  // Written into the record before the application opens, so the screen starts with a password
  // that is set and offers to change it.
  paymentPasswordOf(phone.customer()).pin = '135790';
  await openAfterLogin(phone, 'paysetting');
  await phone.seeText('Change Password');
  await toggle(phone);
  await phone.seeText('You are enabling biometric payments');
  await phone.tapDigits('135790');
  await touchSensor(phone);
  await seeSwitch(phone, true);

  // Switching off takes only a confirmation, whereas switching on above took the password and the
  // sensor.
  await toggle(phone);
  await phone.tapButton('Confirm');
  await phone.seeText('Biometric payments are now disabled');
  await seeSwitch(phone, false);
});

journey('A payment password is changed by those who know it', async (phone) => {
  paymentPasswordOf(phone.customer()).pin = '135790';
  await openAfterLogin(phone, 'paysetting');
  await phone.tapText('Change Password');
  await phone.seeText(/\+65 \*{4}4567/);
  await phone.tapButton('Yes');
  // A wrong entry first: it uses up one attempt and leaves two, and the right one is still
  // accepted after it.
  await phone.tapDigits('111111');
  await phone.seeText(/You have 2 more attempts/);
  await phone.tapDigits('135790');
  await phone.seeText('Change payment password');
  // The old password is refused as the new one, and the choice then starts again from its first
  // screen, where chooseNewPin expects to be.
  await phone.tapDigits('135790');
  await phone.seeText('The new password must be different from the old password');
  await chooseNewPin(phone, '246801');
  await phone.seeText('New password set successfully!');
  await phone.seeText('Biometric Payment');
  expectPin(phone, '246801');
});

journey('A forgotten payment password is replaced after a proof of identity', async (phone) => {
  const { idNumber, birthDate } = phone.customer();
  paymentPasswordOf(phone.customer()).pin = '135790';
  await openAfterLogin(phone, 'paysetting');
  await phone.seeText('Change Password');
  // Switching biometrics on asks for the password, and that is where the way out for those who
  // forgot it is offered.
  await toggle(phone);
  await phone.tapText('Forgot your payment password?');
  await phone.tapText('Identity Verification + SMS OTP');
  await phone.tapText('Singaporean/PR NRIC');
  // Typed in lower case, so the journey gets on only if the case of the letters makes no
  // difference.
  await phone.fillLabel('ID No.', idNumber.toLowerCase());
  await phone.tapText('Please choose Date of Birth');
  // Playwright fills a date input only with a date written as yyyy-mm-dd, so the customer's birth
  // date has to be in that form.
  await phone.page.locator('input[type=date]').fill(birthDate);
  await phone.tapButton('Confirm');
  await phone.tapButton('Next');
  await chooseNewPin(phone, '246801');
  await phone.enterSmsCode();

  // Back where it was forgotten, the new password is good at once.
  await phone.seeText('You are enabling biometric payments');
  await phone.tapDigits('246801');
  await touchSensor(phone);
  await seeSwitch(phone, true);

  await phone.tapText('Change Password');
  // Whoever says no to knowing the old password can prove themselves by biometrics instead. The
  // sensor is asked for twice, before and after the new password is chosen.
  await phone.tapButton('NO');
  await phone.tapText('Biometric Verification');
  await touchSensor(phone);
  await chooseNewPin(phone, '112233');
  await touchSensor(phone);
  await phone.seeText('New password set successfully!');
  expectPin(phone, '112233');
});

/**
 * Stops at the confirmation, because its callers expect different answers to it.
 */
async function changeLoginPassword(phone: Phone): Promise<void> {
  await openAfterLogin(phone, 'loginsetting');
  await phone.tapText('Modify Login Password');
  await phone.enterSmsCode();
  await phone.fillLabel('Original Password', DEMO_PASSWORD);
  await phone.fillLabel('Please set a new password', NEW_PASSWORD);
  await phone.fillLabel('Please enter the new password again', NEW_PASSWORD);
  await phone.tapButton('Confirm');
}

journey('Whoever hears nothing of their new password is told to sign in with it', async (phone) => {
  // The fault has to be ordered before the change is sent. The login below then shows that the
  // server took the new password although its answer never arrived.
  phone.orderFault({ path: '/velk-service-auth/password/update', unanswered: true });
  await changeLoginPassword(phone);
  await phone.seeText(/^Your password may have been changed/);
  await phone.tapButton('Understood');
  await phone.enterLogin('81234567', NEW_PASSWORD);
  await phone.seeText('Receive');
});

journey('A change of the login password ends the login', async (phone) => {
  await changeLoginPassword(phone);
  await phone.seeText('New password set successfully!');
  await phone.enterLogin('81234567', NEW_PASSWORD);
  await phone.seeText('Receive');
});
