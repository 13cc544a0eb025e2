/*
 * Opens the card list with one card in each of two currencies, switches the tab and refreshes, to
 * prove that the chosen tab outlives a reload.
 */
import { act, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { storeCardList } from '@/services/shared-data/cardData';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

const { answer } = prepareScreenTests();

/**
 * Both cards end in the same digits, so the product name is what tells them apart on the screen.
 */
const cards = (['SGD', 'USD'] as const).map((currency, index) => ({
  customerCardInfoId: index,
  cardNo: currency,
  cardProductNo: 'MST001',
  cardProductName: `${currency} Card`,
  dispalyCardNo2: '**** 4092',
  currency,
}));

it('keeps to the currency of its tab when the cards load again', async () => {
  act(() => {
    appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(1));
    storeCardList({ cardList: cards }, 'SGD');
  });
  await openScreen('ChooseCardToPay');
  screen.getByText('SGD Card');
  await press('USD');
  screen.getByText('USD Card');

  // Calls the refresh handler directly in place of a pull; the cards are known already, so only
  // this makes the screen send a request.
  act(() => screen.UNSAFE_getByType(ScrollView).props.refreshControl.props.onRefresh());
  await pass();
  await answer('/queryList/v5', { cardList: cards });
  screen.getByText('USD Card');
  expect(screen.queryByText('SGD Card')).toBeNull();
});
