/*
 * Calls the cardApply reducer directly, without a store, and feeds each result into the next call,
 * so that what depends on the order of actions shows: the face copied into chosen products, and
 * drafts merged over earlier ones.
 */
import { cardApplyProcessSlice } from './cardApplyProcessSlice';

const { actions, reducer } = cardApplyProcessSlice;

const products = [
  { productId: '46', channelCreditCardId: 1 },
  { productId: 12, channelCreditCardId: 2 },
];

test('chosen products take the card face that is known when they are stored', () => {
  const withFace = reducer(undefined, actions.setApplyExtraParms({ selCardFaceCode: 'F1' }));
  const chosen = reducer(withFace, actions.setAppliedRovuv(products));
  expect(chosen.appliedRovuvFlat).toEqual([
    { productId: '46', channelCreditCardId: 1, cardFaceCode: 'F1' },
    { productId: 12, channelCreditCardId: 2, cardFaceCode: '' },
  ]);

  // A face stored later does not reach products already chosen; toBe shows that the flat list was
  // not even rebuilt.
  const otherFace = reducer(chosen, actions.setApplyExtraParms({ selCardFaceCode: 'F2' }));
  expect(otherFace.appliedRovuvFlat).toBe(chosen.appliedRovuvFlat);
  // An absent payload returns before any write, so the same state object comes back, while an
  // empty list empties both forms.
  expect(reducer(chosen, actions.setAppliedRovuv())).toBe(chosen);
  const emptied = reducer(chosen, actions.setAppliedRovuv([]));
  expect(emptied).toMatchObject({ appliedRovuv: [], appliedRovuvFlat: [] });
});

// The limit is six characters: five are blanked, six are kept, and the name stays either way.
test.each([
  ['12345', ''],
  ['123456', '123456'],
  ['', ''],
])('a government record with mobile "%s" is stored with "%s"', (mobile, stored) => {
  const state = reducer(undefined, actions.setMyInfoData({ mobile, name: 'A' }));
  expect(state.myInfoData).toEqual({ mobile: stored, name: 'A' });
});

test('drafts grow step by step until they are cleared', () => {
  const first = reducer(undefined, actions.setApplayCardDraftData({ name: 'A', age: 1 }));
  const second = reducer(first, actions.setApplayCardDraftData({ age: 2, city: 'B' }));
  expect(second.applayCardDraftData).toEqual({ name: 'A', age: 2, city: 'B' });
  expect(second.applayCardDraftDataJumio).toBeUndefined();
  const cleared = reducer(second, actions.clearApplayCardDraftData());
  expect(cleared.applayCardDraftData).toBeUndefined();
});
