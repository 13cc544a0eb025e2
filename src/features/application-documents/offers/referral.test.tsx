/*
 * Tests how the offers step reports refused cards and shows referral codes. The first tests call
 * the verdict functions directly with one accepted and one refused card. The later ones render the
 * components inside `Application`, where the referral texts come from the shared store, so that
 * test fills the store before it renders.
 */
import { act, render, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { Application } from '@/testing/Application';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { acceptedProducts, type CardVerdict, verdictsToShow } from './cardVerdicts';
import { ForbiddenRovuv } from './ForbiddenRovuv';
import { StaffidAndLocation } from './StaffidAndLocation';

prepareScreenTests();

const accepted: CardVerdict = {
  channelCreditCardId: 1,
  channelCardName: 'Solvane',
  applyStatus: 'Y',
};
const refused: CardVerdict = {
  channelCreditCardId: 2,
  channelCardName: 'Harbrook',
  applyStatus: 'N',
  reasonMsg: 'Held already',
};

// Verdicts are shown only if the flag is truthy, as a number or a boolean, and at least one card
// is refused. The accepted cards are then listed too, in their order.
test.each([
  ['no verdict', {}, []],
  ['no refused card', { applyRovuvFlag: 1, applyRovuv: [accepted] }, []],
  ['a list that does not count', { applyRovuvFlag: 0, applyRovuv: [refused] }, []],
  [
    'a refused card',
    { applyRovuvFlag: true, applyRovuv: [accepted, refused] },
    [accepted, refused],
  ],
])('an answer with %s', (_, answer, shown) => {
  expect(verdictsToShow(answer)).toEqual(shown);
});

test('the application goes on with the accepted cards, whatever the type of their ids', () => {
  // The ids are strings here and numbers in the verdicts: '1' has to match 1, which is accepted,
  // while '2' matches the refused 2 and drops out.
  const chosen = [
    { productId: 11, channelCreditCardId: '1' },
    { productId: 12, channelCreditCardId: '2' },
  ];
  expect(acceptedProducts(chosen, [accepted, refused])).toEqual([chosen[0]]);
});

// `goneOn` is how often `onOk` is called. With no accepted card left, the button closes the dialog
// but the application doesn't go on.
test.each([
  ['some', [accepted, refused], 'Continue to apply', 1],
  ['all', [refused], 'Confirm', 0],
])('with %s cards refused, the way on is "%s"', async (_, applyRovuv, button, goneOn) => {
  const setOpen = jest.fn();
  const onOk = jest.fn();
  render(<ForbiddenRovuv open setOpen={setOpen} applyRovuv={applyRovuv} onOk={onOk} />, {
    wrapper: Application,
  });
  screen.getByText('Held already');
  await press(button);
  expect(setOpen).toHaveBeenCalledWith(false);
  expect(onOk).toHaveBeenCalledTimes(goneOn);
});

const { setApplyExtraParms, setScanCodeData } = cardApplyProcessSlice.actions;

test.each([
  [{ staff_id: 'S1' }, undefined, ['Agent Code', 'S1', 'Location']],
  [undefined, { agentCode: 'A1', scanType: 3 }, ['Referral Code(Individual)', 'A1']],
  [undefined, { agentCode: 'A1', scanType: 4 }, ['Referral Code', 'A1']],
  [{ location: 'L1' }, { scanType: 1 }, []],
])('staff %j and code %j show %j', (staff, code, texts) => {
  act(() => {
    // Both values are set for each row, undefined included, so that none of an earlier row
    // remains.
    appStore.dispatch(setApplyExtraParms(staff));
    appStore.dispatch(setScanCodeData(code));
  });
  render(<StaffidAndLocation />, { wrapper: Application });
  // A text's children may be one value or an array, so they are flattened and joined to give what
  // is read on the screen.
  const shown = screen.queryAllByText(/./).map(({ props }) => [props.children].flat().join(''));
  expect(shown).toEqual(texts);
});
