import { DEMO_PASSWORD } from '../sandbox/data/customers';
import { journey } from './journey';
import type { Phone } from './Phone';

const NEW_PASSWORD = 'Changed#2026';

/** Signs in by way of a link, which opens its screen on top of the tabs. */
async function openAfterLogin(phone: Phone, screen: 'paysetting' | 'loginsetting'): Promise<void> {
  await phone.open(`/${screen}`);
  await phone.logIn();
}

const customer = (phone: Phone) => {
  const [grace] = phone.sandbox.world().data.customers;
  if (!grace) throw new Error('The sandbox has no customer.');
  return grace;
};

async function typePin(phone: Phone, pin: string): Promise<void> {
  for (const digit of pin) {
    await phone.page.getByRole('button', { name: digit, exact: true }).click();
  }
}

async function typeSmsCode(phone: Phone): Promise<void> {
  await phone.fillLabel('Please enter the OTP below.', await phone.readSmsCode());
}

const touchSensor = (phone: Phone) => phone.tapButton('Touch the sensor');

journey('A first payment password is set, and biometrics stand in for it', async (phone) => {
  await openAfterLogin(phone, 'paysetting');
  await phone.tapText('Not Enabled');
  await typePin(phone, '135790');
  await phone.seeText('Please enter your payment password again.');
  await typePin(phone, '135791');
  await phone.seeText('The passwords you have entered do not match. Please try again.');
  await typePin(phone, '135790');
  await typeSmsCode(phone);
  await phone.seeText('Would you like to enable biometric payments?');
  await phone.tapButton('Confirm');
  await touchSensor(phone);
  await phone.page.getByRole('switch', { checked: true }).click();
  await phone.seeText('Are you sure you want to disable biometric payments?');
  await phone.tapButton('Confirm');
  await phone.page.getByRole('switch', { checked: false }).click();
  await phone.seeText('You are enabling biometric payments');
  await typePin(phone, '135790');
  await touchSensor(phone);
  await phone.page.getByRole('switch', { checked: true }).waitFor();
});

journey('A payment password is changed by those who know it', async (phone) => {
  customer(phone).paymentPassword = '135790';
  await openAfterLogin(phone, 'paysetting');
  await phone.tapText('Change Password');
  await phone.seeText('+65 ****4567');
  await phone.tapButton('Yes');
  await typePin(phone, '111111');
  await phone.seeText(/You have 2 more attempts/);
  await typePin(phone, '135790');
  await phone.seeText('Change payment password');
  await typePin(phone, '135790');
  await phone.seeText('The new password is different from the old password');
  await typePin(phone, '246801');
  await phone.seeText('Confirm payment password');
  await typePin(phone, '246801');
  await phone.seeText('New password set successfully!');
  await phone.seeText('Biometric Payment');
});

journey('A forgotten payment password is replaced by proof of identity', async (phone) => {
  customer(phone).paymentPassword = '135790';
  await openAfterLogin(phone, 'paysetting');
  await phone.tapText('Change Password');
  await phone.tapButton('NO');
  await phone.tapText('Identity Verification + SMS OTP');
  await phone.tapText('Singaporean/PR NRIC');
  await phone.fillLabel('ID No.', customer(phone).idNumber.toLowerCase());
  await phone.tapText('Please choose Date of Birth');
});

journey('A change of the login password ends the login', async (phone) => {
  await openAfterLogin(phone, 'loginsetting');
  await phone.tapText('Modify Login Password');
  await typeSmsCode(phone);
  await phone.fillLabel('Original Password', DEMO_PASSWORD);
  await phone.fillLabel('Please set a new password', NEW_PASSWORD);
  await phone.fillLabel('Please enter the new password again', NEW_PASSWORD);
  await phone.tapButton('Confirm');
  await phone.seeText('New password set successfully!');
  await phone.fillLabel('Enter your mobile phone no.', '81234567');
  await phone.fillLabel('Please enter your password', NEW_PASSWORD);
  await phone.tapButton('Login');
  await phone.seeText('Receive');
});
