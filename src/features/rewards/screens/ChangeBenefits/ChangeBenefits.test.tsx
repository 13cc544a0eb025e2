/*
 * Drives the whole screen for changing a programme as a user would, while the calls it makes wait
 * until the test answers or fails them. Each test first enters the rewards, opens the screen and
 * answers the search for the rules, since the options depend on that answer. The cases then cover
 * a full change, a lost answer, the checks of the form and the situations in which nothing may be
 * sent. A bare getByText is a check in itself, because it throws when the text is not there.
 */
import { screen } from '@testing-library/react-native';
import { enterRewards, rewardedCard } from '@/testing/enterRewards';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';

/**
 * answer replies to a waiting call and gives back what the screen had sent, which the first test
 * compares; server is for failing a call or counting calls.
 */
const { answer, server } = prepareScreenTests();

/**
 * In these fixtures a projectStatus of '1' marks the programme in effect and '0' the one that
 * waits for its start date.
 */
const cash = { loyaltyProjectId: 'CASHBACK', projectStatus: '1' };
const miles = { family: 'TAN', given: 'GRACE', accountNumber: '881' };
const pendingMiles = {
  loyaltyProjectId: 'MILES',
  projectStatus: '0',
  startDate: '2027-02-01',
  ...miles,
};
/**
 * The rules as they stand once a change to miles is accepted: both programmes are listed, and no
 * further change is allowed. The frequency 'S' is what the screen words as 'per quarter'.
 */
const pendingRules = {
  activityList: [cash, pendingMiles],
  projectModifiableFlag: false,
  nextModifiableStartDate: '2027-02-01',
  frequency: 'S',
};

async function open(rules: object) {
  enterRewards({ loyaltyProjectId: 'CASHBACK' });
  await openScreen('ChangeBenefits');
  await answer('/activity/search', rules);
}

/**
 * A change is allowed and none is pending. The next period's start is the date that the
 * confirmation names.
 */
const openRules = {
  activityList: [cash],
  projectModifiableFlag: true,
  nextPeriodStartDate: '2027-02-01',
};

it('changes the programme with the account that it pays into', async () => {
  await open(openRules);
  // Nothing but the programme in effect is chosen at this point, so there is no change to confirm.
  await press('Proceed');
  screen.getByText('Please select the benefit to be changed');

  await press('Miles');
  await press('Proceed');
  // One message for each empty field of the miles account.
  expect(screen.getAllByText('Please enter ')).toHaveLength(3);
  await fill('Last / Family Name', 'TAN');
  await fill('First / Given Name', 'GRACE');
  await fill('KrisFlyer Account Number', '881');
  await press('Proceed');
  screen.getByText("Are you sure you want to change your selected reward to 'Miles'?");
  screen.getByText('The new reward will take effect in the next billing cycle (Feb 1, 2027).');
  await press('Confirm');
  // The form's prefixed fields must arrive as family, given and accountNumber beside the card's
  // own details. The reply holds the new rules, so the screen can show the pending change without
  // another search.
  expect(await answer('/loyalty/update', pendingRules)).toEqual({
    loyaltyProjectId: 'MILES',
    ...rewardedCard,
    ...miles,
  });
  screen.getByText('The changes will take effect on the next billing cycle.');
  screen.getByText('Effective from Feb 1, 2027');
  expect(screen.getByLabelText('KrisFlyer Account Number').props.value).toBe('881');
  screen.getByText(/per quarter, The next available modification date is Feb 1, 2027$/);
  // The button still works while a change is pending, but now it tells of the earlier request and
  // does not ask for confirmation.
  await press('Proceed');
  screen.getByText(/already submitted your request.*<Feb 1, 2027>/);
});

it('finds out whether a change was made that got no answer', async () => {
  await open(openRules);
  await press('Carbon Credits');
  await press('Proceed');
  await press('Confirm');
  // A failed call does not prove that the change was refused, so the screen searches again.
  // Finding miles pending is enough to show it, although carbon was asked for here.
  server.waitingCallTo('/loyalty/update').fail(new Error('Network Error'));
  await answer('/activity/search', pendingRules);
  screen.getByText('Effective from Feb 1, 2027');
});

it('begins anew with a form that was hidden, and wants the disclaimer accepted', async () => {
  await open(openRules);
  await press('Investment Credits');
  await fill('Last / Family Name', 'TAN');
  await press('Cash Rebate');
  await press('Investment Credits');
  // The family name typed before was dropped when its form was hidden.
  expect(screen.getByLabelText('Last / Family Name').props.value).toBe('');
  // With all three fields filled, the disclaimer is the one thing left that can hold the form
  // back.
  for (const field of ['Last / Family Name', 'First / Given Name', 'iFast Account Number']) {
    await fill(field, 'A1');
  }
  await press('Proceed');
  screen.getByText('Please accept our Terms and Conditions to continue');
  expect(screen.queryByText(/Are you sure/)).toBeNull();
});

it('checks the form before it tells of a change that was asked for already', async () => {
  // Allows a change although one is pending, so that both the form's messages and the notice about
  // the earlier request would be possible.
  await open({ ...pendingRules, projectModifiableFlag: true });
  await press('Investment Credits');
  await pass(100);
  await press('Proceed');
  expect(screen.getAllByText('Please enter ')).toHaveLength(3);
  expect(screen.queryByText(/already submitted/)).toBeNull();
});

it('keeps the account of the programme in effect, which is not changed here', async () => {
  const current = { ...pendingMiles, projectStatus: '1' };
  enterRewards();
  await openScreen('ChangeBenefits');
  await answer('/activity/search', { ...openRules, activityList: [current] });
  // Leaving the programme in effect and coming back restores its known account, unlike a newly
  // entered one, which starts empty again.
  await press('Cash Rebate');
  await press('Miles');
  expect(screen.getByLabelText('Last / Family Name').props.value).toBe('TAN');
  expect(screen.getByLabelText('KrisFlyer Account Number').props.value).toBe('881');
  await press('Proceed');
  screen.getByText('Please select the benefit to be changed');
});

it('asks for another programme, not for the missing account of the one in effect', async () => {
  // Has no account details, so a form check that ran first would complain about empty fields.
  const current = { loyaltyProjectId: 'MILES', projectStatus: '1' };
  enterRewards({ loyaltyProjectId: 'MILES' });
  await openScreen('ChangeBenefits');
  await answer('/activity/search', { ...openRules, activityList: [current] });
  await press('Proceed');
  screen.getByText('Please select the benefit to be changed');
});

it('lets nothing be chosen while no change is allowed', async () => {
  // Neither pending nor modifiable: the options cannot be pressed and the button is disabled, so
  // there is no message and no call.
  await open({ activityList: [cash], projectModifiableFlag: false });
  await press('Miles');
  await press('Proceed');
  expect(screen.queryByLabelText('KrisFlyer Account Number')).toBeNull();
  expect(screen.queryByText(/Please select/)).toBeNull();
  expect(server.callsTo('/loyalty/update')).toHaveLength(0);
});
