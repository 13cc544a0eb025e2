/*
 * Splits a card statement and then a single purchase into instalments, and compares what was
 * promised with what is recorded. The minimum has to be repaid first, since the page refuses the
 * statement until then. For each split, readTrial takes the fee and total off the page before
 * confirmWithCode submits it, because the figures are needed after that page is gone. At the end
 * the sandbox's orders give the amounts, the trials give the fees, and seeRecord looks for both in
 * the list.
 */
import { instalmentsOf } from '../sandbox/areas/instalments/records';
import { toMajor } from '../sandbox/wire/money';
import { journey } from './journey';
import type { Phone } from './Phone';
import { repayFromAccount } from './repayFromAccount';

/**
 * Opens the card's page by its route before signing in, so the login comes first and the tap waits
 * for the page behind it.
 */
async function openInstalments(phone: Phone): Promise<void> {
  await phone.open('/carddetail?customerCardInfoId=5001');
  await phone.logIn();
  await phone.tapText('Convert your bill or transaction(s) into instalments');
}

/**
 * The last wait matters: callers go on to leave the page or read the orders, which is sound once
 * the application is known to be submitted.
 */
async function confirmWithCode(phone: Phone): Promise<void> {
  await phone.tapButton('Confirm');
  await phone.enterSmsCode();
  await phone.seeText('Your Partivo application has been submitted');
}

/** What is split is what remains of the statement after that. */
async function repayMinimum(phone: Phone): Promise<void> {
  await phone.tapButton('Repayment');
  await repayFromAccount(phone, 'Pay Minimum');
  await phone.tapButton('Confirm');
}

/** The figures that the page gives for the chosen term. */
async function readTrial(phone: Phone): Promise<{ fee: string; total: string }> {
  const read = async (label: string) => {
    // The label and its amount are separate elements, so the step up to the parent gives a line
    // that holds both.
    const line = phone.page.getByText(label).filter({ visible: true }).locator('..');
    // Takes the amount at the end of the line without its currency: a line ending in "S$1,290.80"
    // gives "1,290.80". Where nothing matches, the empty list leaves amount undefined and the
    // error names the label.
    const [amount] = /[\d,]+\.\d\d$/.exec(await line.innerText()) ?? [];
    if (!amount) throw new Error(`No amount stands beside "${label}".`);
    return amount;
  };
  return { fee: await read('One-time processing fee'), total: await read('Total:') };
}

/** The amount is in cents. */
async function seeRecord(phone: Phone, kind: string, amount: number, fee: string): Promise<void> {
  const record = phone.page.getByRole('button').filter({ hasText: kind }).first();
  // Written as the page shows it, with a comma for thousands and two decimals: 129080 cents become
  // 1290.8 and then "1,290.80".
  const written = toMajor(amount).toLocaleString('en', { minimumFractionDigits: 2 });
  // Exact texts, so that a small fee isn't found inside a longer amount.
  for (const shown of [written, fee, 'Processing']) {
    await record.getByText(shown, { exact: true }).waitFor();
  }
}

journey('A statement and a purchase are split, for what their trials promised', async (phone) => {
  await openInstalments(phone);
  await phone.tapText('Bill Instalment');
  await phone.seeText('Please make the minimum repayment of your statement first.');
  await phone.tapButton('Confirm');
  await phone.goBack();
  await repayMinimum(phone);
  await phone.tapText('Solvane Card (1848)');
  await phone.tapText('Convert your bill or transaction(s) into instalments');
  await phone.tapText('Bill Instalment');
  await phone.seeText('Full Bill Instalment');
  await phone.seeText('1,290.80');
  await phone.tapText('12 Months');
  // The figures are read once the choice has taken effect; read sooner, they could still belong to
  // another term.
  await phone.page.getByRole('radio', { name: '12 Months', checked: true }).waitFor();
  const bill = await readTrial(phone);
  await phone.tapText('Repayment Plan');
  await phone.seeText('Payment #12');
  await phone.seeText(bill.total);
  await phone.tapButton('Close');
  await confirmWithCode(phone);
  await phone.tapButton('Done');

  // The same way again right after the split: the whole statement is now in instalments, so the
  // page must say that no balance is left.
  await phone.tapText('Convert your bill or transaction(s) into instalments');
  await phone.tapText('Bill Instalment');
  await phone.seeText('There is no statement balance that can be paid in instalments.');
  await phone.tapButton('Confirm');
  await phone.tapText('Single Transaction Instalment');
  await phone.tapText('Harbour Grill');
  await phone.tapButton('Next');
  await phone.seeText('First Instalment due on');
  const single = await readTrial(phone);
  await confirmWithCode(phone);
  await phone.tapButton('View details');

  // The newest order stands first, so the purchase precedes the statement although it was split
  // second. The plan lengths, 6 and 12, make sure that the two aren't mixed up.
  const [purchase, statement] = instalmentsOf(phone.customer()).orders;
  if (purchase?.plan.length !== 6 || statement?.plan.length !== 12) {
    throw new Error('The orders are not those that were asked for.');
  }
  await seeRecord(phone, 'Single Instalment, 6Months', purchase.amount, single.fee);
  await seeRecord(phone, 'Bill Instalment, 12Months', statement.amount, bill.fee);
});
