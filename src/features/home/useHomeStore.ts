import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { currencyOf } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalAuth } from '@/hooks';
import { useCurrencyInFront } from '@/money/useCurrencyOfScreen';

const { setCreditCardListHome } = creditCardSlice.actions;
const { setHomeCurrencyGuideFlag, setOnlyUSDCurrency, setPirelCardLength } = globalSlice.actions;
const { setDoneBioFaceGuide } = userSlice.actions;

/** Keeps the values of the store that follow from others for as long as the home page is there. */
export function useHomeStore(): void {
  useHomeCurrency();
  useCardsOfHome();
  useCurrencyGuide();
  useBiometricInvitation();
}

function useHomeCurrency(): void {
  const dispatch = useAppDispatch();
  const homeCurrency = useAppSelector(({ global }) => global.homeCurrency);
  const isMultiCurrency = useAppSelector(({ global }) => Boolean(global.multiCurrencyFlag));

  useCurrencyInFront(homeCurrency);
  useLayoutEffect(() => {
    dispatch(setOnlyUSDCurrency(!isMultiCurrency && homeCurrency === 'USD'));
  }, [dispatch, isMultiCurrency, homeCurrency]);
}

/** Before the page is painted, so that a currency never shows with the cards of the other. */
function useCardsOfHome(): void {
  const dispatch = useAppDispatch();
  const cards = useAppSelector(({ creditCard }) => creditCard.creditCardList);
  const homeCurrency = useAppSelector(({ global }) => global.homeCurrency);
  const multiCurrencyCode = useAppConfig((config) => config.multiCurrencyCode);

  useLayoutEffect(() => {
    dispatch(setCreditCardListHome(cards.filter((card) => currencyOf(card) === homeCurrency)));
  }, [dispatch, cards, homeCurrency]);

  useLayoutEffect(() => {
    const pirelCards = cards.filter(({ cardProductNo }) =>
      multiCurrencyCode.includes(cardProductNo),
    );
    dispatch(setPirelCardLength(pirelCards.length));
  }, [dispatch, cards, multiCurrencyCode]);
}

/** A customer who can switch currencies because of a card is shown how, once the guides are on. */
function useCurrencyGuide(): void {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isDue = useAppSelector(
    ({ global }) =>
      !global.multiCurrencyFlag &&
      !global.homeCurrencyGuideFlag &&
      Boolean(global.homeNewFeatrueGuideFlag) &&
      global.pirelCardLength > 0,
  );

  useEffect(() => {
    if (isFocused && isDue) dispatch(setHomeCurrencyGuideFlag(1));
  }, [dispatch, isFocused, isDue]);
}

/**
 * Who has biometric login isn't invited to it, nor after switching it off. Whether the phone can do it
 * now is asked when the invitation is due: its sensor may only be busy.
 */
function useBiometricInvitation(): void {
  const dispatch = useAppDispatch();
  useLocalAuth();
  const hasBiometricLogin = useAppSelector(({ user }) => user.hasOpenBiometricLogin);

  useEffect(() => {
    if (hasBiometricLogin) dispatch(setDoneBioFaceGuide(true));
  }, [dispatch, hasBiometricLogin]);
}
