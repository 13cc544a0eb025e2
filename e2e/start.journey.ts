import { journey } from './journey';

journey(
  'The first launch leads through the introduction and the sign-in to the tabs',
  async (phone) => {
    await phone.signIn();
    await phone.seeText('Receive');
  },
);
