/*
 * Tests payees from the list to the form for a new one: the search rule alone, then whole screens
 * against a server whose replies the test gives by hand. A request stays open until answer or
 * refuse settles it, so the steps must follow the order in which the app sends its requests. The
 * screens share one store, which is emptied before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import type { PayeeRecord } from '@/engine/store/records/accountRecords';
import { payeeSlice } from '@/engine/store/slices/payeeSlice';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';
import * as payeeRules from './payeeRules';

/**
 * answer and refuse also give back the body that was sent, which the tests below compare with what
 * the server should be told.
 */
const { server, answer, refuse } = prepareScreenTests();
const LIST = '/payeeAccountInfo/myList';
const ADD = '/addAccount/v2';

/**
 * Ann's isVerify is the number 2, the one value that isUsable accepts.
 */
const ann = { id: 1, userId: 9, accountName: 'Ann', bankName: 'Merlin Bank', isVerify: 2 };
/**
 * Ben differs in having the text '2'. isUsable compares strictly, so he counts as still cooling
 * off.
 */
const ben = { id: 2, userId: 9, accountName: 'Ben', bankName: 'Merlin Bank', isVerify: '2' };

// The store outlives a single test, so a payee list or a chosen payee from one would otherwise
// show up in the next.
beforeEach(() => {
  const { setPayeeList, setPayeeDetail } = payeeSlice.actions;
  act(() => {
    appStore.dispatch(setPayeeList([]));
    appStore.dispatch(setPayeeDetail(undefined));
  });
});

// Name and bank are joined without a space, so Ann is searched as ANNMERLIN BANK and 'annm' runs
// across the seam. One space is found inside the bank's name, two in a row are not. The payee with
// id 3 has neither name nor bank and is found only where the missing keyword becomes an empty
// text.
test.each([
  ['BANK', ['Ann', 'Ben']],
  ['nme', ['Ann', 'Ben']],
  ['annm', ['Ann']],
  [' ', ['Ann', 'Ben']],
  ['  ', []],
  [undefined, ['Ann', 'Ben', undefined]],
])('the keyword %p finds %p', (keyword, names) => {
  const payees: PayeeRecord[] = [ann, ben, { id: 3 }];
  const found = payeeRules.selectMatchItem(payees, keyword);
  expect(found.map(({ accountName }) => accountName)).toEqual(names);
});

it('starts a transfer to a payee who has cooled off, and to no other', async () => {
  await openScreen('Remitto');
  await answer(LIST, { records: [ann, ben] });
  // Ben can be seen and pressed, but the press only brings up the notice and the route stays the
  // same.
  await press('Ben');
  screen.getByText(/New payee will be subject to a 12-hours cooling off/);
  expect(frontRoute()?.name).toBe('Remitto');

  screen.getByRole('button', { name: /^Ann/ });
  await press('Ann');
  expect(frontRoute()?.name).toBe('CashProgram');
  expect(appStore.getState().payee.selPayeeDetail).toEqual(ann);
});

it('draws no payee again that a keystroke leaves in the list', async () => {
  await openScreen('Remitto');
  await answer(LIST, { records: [ann, ben] });
  // Calls of bankLogo stand for rows being drawn, which holds only while a row calls it through
  // this module. The spy starts after the first drawing, so that it counts only what typing
  // causes.
  const drawn = jest.spyOn(payeeRules, 'bankLogo');
  // An 'a' keeps both, Ben through the bank's name; 'ann' then leaves Ann alone.
  await fill('Enter payee account name', 'a');
  await fill('Enter payee account name', 'ann');
  expect(screen.queryByText('Ben')).toBeNull();
  expect(drawn).not.toHaveBeenCalled();
  // The row hasn't been drawn since the typing, and its press must still reach the current action.
  await press('Ann');
  expect(appStore.getState().payee.selPayeeDetail).toEqual(ann);
});

it('offers to delete a payee also to those who don’t swipe', async () => {
  await openScreen('Remitto');
  await answer(LIST, { records: [ben] });
  const row = screen.getByRole('button', { name: /^Ben/ });
  expect(row.props.accessibilityActions).toEqual([{ name: 'delete', label: 'Delete' }]);
  // Sends the action as a screen reader would, and must reach the same question as any other way
  // to delete.
  fireEvent(row, 'accessibilityAction', { nativeEvent: { actionName: 'delete' } });
  screen.getByText('Are you sure you want to delete this payee?');
});

// A reply without records must end in the same empty list as one with an empty array.
it.each([{ records: [] }, {}])(
  'deletes a payee, and says so only when the server has done it: then come %j',
  async (others) => {
    await openScreen('Remitto');
    await answer(LIST, { records: [ann] });
    // The refusal comes first and must leave Ann in place, so that the second round can delete her
    // from the same screen.
    for (const settle of [refuse, answer]) {
      await press('Delete Ann');
      await press('Delete');
      expect(await settle('/deleteAccount')).toEqual({ payeeAccountId: 1, userId: 9 });
      // Ann also stays after the successful deletion, because the list is still waiting for its
      // reload.
      screen.getByText('Ann');
    }
    await answer(LIST, others);
    screen.getByText('No payee yet');
  },
);

const chooseBank = async () => {
  await press('Choose bank');
  await press(/^Bank of China/);
};

it('adds a business without what was typed for an individual', async () => {
  await openScreen('AddPayee');
  // Typed while the form is still for an individual. The body expected further down has no mobile
  // and no areaCode.
  await fill('Enter mobile phone no.', '81234567');
  // Four digits are one short of the least allowed, and the & in the name below isn't among the
  // permitted characters.
  await fill('Enter payee account no.', '1234');
  await fill('Please enter the name of payee account', 'Kopi & Co');
  await press('Confirm');
  screen.getByText('Please select a bank');
  screen.getByText('Must be 5-20 digits');
  screen.getByText(/Only letters, numbers, spaces and/);
  await chooseBank();
  expect(screen.queryByText('Please select a bank')).toBeNull();

  await fill('Enter payee account no.', '12345');
  // Uses brackets, braces, comma, slash and hyphen, which the rule for names must let through.
  await fill('Please enter the name of payee account', 'Kopi (Co), {1}/2-3');
  await press('Individual');
  await press('Business');
  await fill("Company's UEN", '201912345K');
  // Has no dot after the @, so the pattern for email addresses refuses it.
  await fill('Company Email', 'PAY@KOPI');
  await press('Confirm');
  screen.getByText('Invalid Email');
  await fill('Company Email', 'PAY@KOPI.CO.SG');
  await press('Confirm');
  // A valid form only leads to the question whether to proceed; nothing has been sent yet.
  expect(server.callsTo(ADD)).toHaveLength(0);

  await press('Proceed');
  expect(await refuse(ADD)).toEqual({
    payeeType: '2',
    bankCode: '7083',
    bicCode: 'BKCHSGSGXXX',
    bankName: 'Bank of China Limited',
    bankAccount: '12345',
    accountName: 'Kopi (Co), {1}/2-3',
    uen: '201912345K',
    email: 'PAY@KOPI.CO.SG',
  });
  // After a refusal the form still has its values and can be confirmed again without typing.
  await press('Confirm');
  await press('Proceed');
  await answer(ADD);
  expect(frontRoute()?.name).toBe('TabBar');
  expect(server.callsTo(LIST)).toHaveLength(1);
});

it('wants as many digits of a phone number as Singapore has', async () => {
  await openScreen('AddPayee');
  await chooseBank();
  await fill('Enter payee account no.', '12345');
  await fill('Please enter the name of payee account', 'Ann');
  // Seven digits fail, as the area code +65 asks for exactly eight. Nothing here chooses +65; the
  // form starts with it, as the body at the end shows.
  await fill('Enter mobile phone no.', '8123456');
  await press('Confirm');
  screen.getByText('Must be 8 digits');
  await fill('Enter mobile phone no.', '81234567');
  await press('Confirm');
  await press('Proceed');
  expect(await answer(ADD)).toMatchObject({ payeeType: '1', areaCode: '+65', mobile: '81234567' });
});
