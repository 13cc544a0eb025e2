import { releaseOf } from '../sandbox/areas/shell/records';
import { journey } from './journey';

journey('A login opens the tabs and lasts until the server ends it', async (phone) => {
  await phone.page.clock.install();
  await phone.signIn();
  await phone.tapText('Receive');
  await phone.tapText(/^Pay$/);
  await phone.tapButton('Back');
  await phone.page.getByRole('tab', { name: 'Receive', selected: true }).waitFor();

  phone.sandbox.world().logins.endAll();
  await phone.page.clock.runFor(61_000);
  await phone.page.getByRole('button', { name: 'Login', exact: true }).waitFor();
});

journey(
  'Another language starts the application anew, and holds for the next start',
  async (phone) => {
    const seeSignIn = () => phone.page.getByRole('button', { name: '登录', exact: true }).waitFor();
    await phone.signIn();
    await phone.tapText('Profile');
    await phone.tapText('Language');
    await phone.tapText('中文 Chinese');
    await seeSignIn();
    await phone.open();
    await seeSignIn();
  },
);

journey(
  'A version that may no longer be used can only be updated',
  async (phone) => {
    Object.assign(releaseOf(phone.sandbox.world()), {
      update: true,
      force: true,
      updateContent: 'Payments are safer now.\\nPlease update.',
    });
    await phone.open();
    await phone.seeText('Please update.');
    const store = phone.page.waitForEvent('popup');
    await phone.tapButton('Update');
    await store;
    await phone.seeText('Please update.');
  },
  { needsBuild: true },
);
