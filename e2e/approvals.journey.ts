/*
 * Pays in a shop and answers on the phone, then checks both sides. `buy` starts a payment and
 * gives the shop's page, where the outcome has to show; the approval itself happens in the
 * application, by code or by biometrics. Journeys that change the server's state, such as blocking
 * cards or ending logins, do so while the payment is already on the phone, so that the next tap
 * meets the change.
 */
import { cardsOf } from '../sandbox/areas/cards/records';
import { approveByCode, buy, enableBiometricApproval } from './buyInShop';
import { journey } from './journey';
import { takeSmallPhone } from './takeSmallPhone';

journey('A payment is approved by a code, the next one by biometrics', async (phone) => {
  await phone.signIn();
  await phone.seeText('Solvane Card (1848)');
  let shop = await buy(phone);
  await approveByCode(phone);
  await shop.getByText('Your order is paid').waitFor();

  // Has to come between the payments: the first is approved by a code, the second asks for the
  // sensor.
  await enableBiometricApproval(phone);

  shop = await buy(phone);
  await phone.seeText('Pay to Merchant');
  await phone.tapButton('Confirm');
  await phone.tapButton('Touch the sensor');
  await phone.seeText('Transaction Verified');
  await shop.getByText('Your order is paid').waitFor();
});

journey('A payment that the customer does not know is rejected', async (phone) => {
  await phone.signIn();
  const shop = await buy(phone);
  await phone.seeText('Pay to Merchant');
  // Matched in full, to leave out longer texts such as "Transaction Rejected". The first try is
  // cancelled, after which the payment must still be there to reject.
  await phone.tapText(/^Reject$/);
  await phone.tapButton('Cancel');
  await phone.tapText(/^Reject$/);
  await phone.tapButton('Reject');
  await phone.seeText('Transaction Rejected');
  await shop.getByText('You rejected the payment').waitFor();
});

journey('A payment that waits is declined once its card is blocked', async (phone) => {
  await phone.signIn();
  const shop = await buy(phone);
  await phone.seeText('Pay to Merchant');
  // Blocks every card, whichever one pays, and only after the payment was shown: the refusal then
  // comes at "Confirm".
  for (const card of cardsOf(phone.customer())) card.blockFlag = 2;
  await phone.tapButton('Confirm');
  await phone.seeText(/your card is blocked/);
  await shop.getByText('Your card was declined').waitFor();
});

journey('A payment that nobody approves runs out', async (phone) => {
  await phone.signIn();
  // Six seconds are enough for the sheet to appear and short enough to wait for its end.
  const shop = await buy(phone, { secondsToApprove: 6 });
  await phone.seeText('Pay to Merchant');
  await phone.seeText('Transaction Verification Timed Out');
  await shop.getByText('not approved in time').waitFor();
});

journey('A payment outlives the login that was lost over it', async (phone) => {
  await phone.signIn();
  const shop = await buy(phone);
  await phone.seeText('Pay to Merchant');
  // Ends the logins on the server alone; the phone learns of it at "Confirm" and asks for the
  // login, after which the same payment goes on.
  phone.sandbox.world().logins.endAll();
  await phone.tapButton('Confirm');
  await phone.enterLogin();
  await approveByCode(phone);
  await shop.getByText('Your order is paid').waitFor();
});

journey('Two payments at once are answered one after the other', async (phone) => {
  await phone.signIn();
  const first = await buy(phone);
  await phone.seeText('Pay to Merchant');
  await phone.tapButton('Confirm');
  // The second payment starts only when the first already asks for its code, so it arrives in the
  // middle of an answer.
  await phone.seeText('Please enter the OTP below:');
  const second = await buy(phone);
  await phone.tapDigits(await phone.readSmsCode());
  await phone.seeText('Transaction Verified');
  await first.getByText('Your order is paid').waitFor();
  await phone.tapButton('Cancel');
  await phone.tapButton('Done');

  await approveByCode(phone);
  await second.getByText('Your order is paid').waitFor();
});

journey(
  'A newer payment takes the open sheet, and both are answered for themselves',
  async (phone) => {
    await phone.signIn();
    const first = await buy(phone);
    await phone.seeText('Pay to Merchant');
    // Comes before the first is answered, so the approval that follows belongs to this one, while
    // the first shop's page must still be asking.
    const second = await buy(phone);
    await approveByCode(phone);
    await second.getByText('Your order is paid').waitFor();
    await first.getByText('Please approve the payment').waitFor();
    await phone.tapButton('Cancel');
    await phone.tapButton('Done');

    await approveByCode(phone);
    await first.getByText('Your order is paid').waitFor();
  },
);

journey('A payment that was put off waits in a bubble and in the history', async (phone) => {
  await phone.signIn();
  const shop = await buy(phone);
  await phone.seeText('Pay to Merchant');
  await phone.tapButton('Close');
  await phone.seeText(/transaction pending confirmation/);
  await phone.tapButton(/^Notifications/);
  // The time left counts down, so the seconds are matched as digits, as in "4 min 32 s left".
  await phone.seeText(/min \d+ s left/);
  await phone.tapButton('Review');
  await approveByCode(phone);
  await shop.getByText('Your order is paid').waitFor();
});

journey('A payment that was put off leaves what is below it within reach', async (phone) => {
  await phone.signIn();
  await phone.seeText('Solvane Card (1848)');
  // On a small page the bubble has the least room, so what it covers shows here first. The taps
  // below go through the home, a card and its rewards, and back to the tabs.
  await takeSmallPhone(phone);
  await buy(phone);
  await phone.seeText('Pay to Merchant');
  await phone.tapButton('Close');
  await phone.seeText(/transaction pending confirmation/);
  await phone.tapText('USD');
  await phone.tapText(/^Velk Travel Card \(/);
  await phone.seeText('Card Management');
  await phone.tapText('Spend & Rewards');
  await phone.goBack();
  await phone.goBack();
  await phone.page.getByRole('tab', { name: 'Receive' }).click();
  await phone.tapText('Receiving Account');
});

journey('Approval by biometrics is set up on the home', async (phone) => {
  await phone.signIn();
  await phone.tapButton(/^Enable$/);
  await phone.seeText('Please enter the OTP below:');
  const code = await phone.readSmsCode();
  // Always a wrong code: '111111', or '222222' if the real one happens to be '111111'. The right
  // code then has to work after the failed attempt.
  await phone.tapDigits(code === '111111' ? '222222' : '111111');
  await phone.seeText('Incorrect OTP. 2 attempts left');
  await phone.tapDigits(code);
  await phone.tapButton('Touch the sensor');
  await phone.seeText('Biometric authentication enabled');
  // The invitation has to leave the page altogether, not merely be hidden.
  await phone.page.getByText('Enable biometrics for faster').waitFor({ state: 'detached' });
});
