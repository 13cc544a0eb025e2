/*
 * Checks how a login starts, lasts and ends, that a chosen language outlives both logout and
 * restart, and that a forced update can't be passed by. The journeys change the sandbox's state
 * directly where the server has to act, then watch how the application responds.
 */
import { releaseOf } from '../sandbox/areas/shell/records';
import { DEMO_PASSWORD } from '../sandbox/world/demoCustomers';
import { journey } from './journey';

journey('A login opens the tabs and lasts until the server ends it', async (phone) => {
  // Installed before the application loads, so that its timers run on the clock that is moved on
  // below.
  await phone.page.clock.install();
  await phone.signIn();
  await phone.tapText('Receive');
  await phone.tapText(/^Pay$/);
  await phone.tapButton('Close');
  await phone.page.getByRole('tab', { name: 'Home', selected: true }).waitFor();

  phone.sandbox.world().logins.endAll();
  // Moves the clock just over a minute, so a timer of up to 60 s fires without a real wait.
  await phone.page.clock.runFor(61_000);
  await phone.page.getByRole('button', { name: 'Login', exact: true }).waitFor();
});

journey('The login goes on in another language, which holds for the next start', async (phone) => {
  await phone.open('/notification');
  await phone.logIn();
  await phone.seeText('Notifications');
  await phone.tapButton('Back');
  await phone.page.getByRole('tab', { name: 'Profile' }).click();
  await phone.tapText('Language');
  await phone.tapText('中文 Chinese');
  await phone.page.getByRole('tab', { name: '首页', selected: true }).waitFor();
  await phone.seeText('Solvane卡 (1848)');

  // The link that started the application has been followed.
  await phone.page.getByRole('tab', { name: '我的' }).click();
  await phone.tapButton('退出登录');
  await phone.tapButton('确定');
  await phone.fillLabel('请输入您的手机号', '81234567');
  await phone.fillLabel('请输入您的密码', DEMO_PASSWORD);
  await phone.tapButton('登录');
  await phone.page.getByRole('tab', { name: '首页', selected: true }).waitFor();

  await phone.open();
  await phone.page.getByRole('button', { name: '登录', exact: true }).waitFor();
});

journey(
  'A version that may no longer be used can only be updated',
  async (phone) => {
    // Has to be in place before the application opens. The doubled backslash puts a backslash and
    // an n into the text, not a line break.
    Object.assign(releaseOf(phone.sandbox.world()), {
      update: true,
      force: true,
      updateContent: 'Payments are safer now.\\nPlease update.',
    });
    await phone.open();
    await phone.seeText('Please update.');
    // Listening starts before the tap, or a quick popup could be missed.
    const store = phone.page.waitForEvent('popup');
    await phone.tapButton('Update');
    await store;
    // The notice is still there after the store has opened.
    await phone.seeText('Please update.');
  },
  { needsBuild: true },
);
