import { journey } from './journey';

journey('A login opens the tabs and lasts until the server ends it', async (phone) => {
  await phone.page.clock.install();
  await phone.signIn();
  await phone.tapText('Receive');
  await phone.tapText('Pay');
  await phone.tapButton('Back');
  await phone.page.getByRole('tab', { name: 'Receive', selected: true }).waitFor();

  phone.sandbox.world().logins.endAll();
  await phone.page.clock.runFor(61_000);
  await phone.page.getByRole('button', { name: 'Login', exact: true }).waitFor();
});

journey('A version that may no longer be used can only be updated', async (phone) => {
  Object.assign(phone.sandbox.world().data.release, {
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
});
