import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { isAccountCard } from '@/engine/configuration/isAccountCard';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord, ServerCardRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import {
  type Load,
  useLoad,
  useLocalization,
  useRefreshOperations,
  useReturn,
  VISIT_AFTER_MS,
} from '@/hooks';
import { Center, HeaderButton, Spinner, useToast } from '@/kit';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { areFiguresOld } from '@/services/shared-data/cardFigures';
import { disconnectWallet } from '@/services/wallet/wallet';
import { fetchCard } from '../../api';
import { NoCardSelected } from '../../offers/NoCardSelected';
import { useCardChanges } from '../../useCardChanges';
import { CardInfo } from './CardInfo';
import { CardLine } from './CardLine';
import { CardOutside } from './CardOutside';
import { EStatement } from './EStatement';

type CardDetailProps = RouteScreenProps<'CardDetail'>;

/** One card: what can be spent and is owed, its statements, and the ways to everything about it. */
export function CardDetail({ navigation, route }: CardDetailProps) {
  const { card, lookUp } = useCardOfRoute({ navigation, route });
  useBillDownload(navigation, card);
  if (card) {
    // Nothing of one card, no open sheet and no late answer, may reach another.
    const { customerCardInfoId } = card;
    return <CardPage key={customerCardInfoId} card={card} navigation={navigation} route={route} />;
  }
  if (!route.params?.customerCardInfoId) return <NoCardSelected />;
  if (lookUp.hasFailed) return <LoadFailedPage onRetry={lookUp.refresh} />;
  return (
    <Center style={styles.page}>
      <Spinner />
    </Center>
  );
}

/**
 * The selected card, once it is the one that the route names. A push or a link names a card that may
 * be neither selected nor in the list.
 */
function useCardOfRoute({ navigation, route }: CardDetailProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const { setCreditCardDetail } = useRefreshOperations();
  const isFocused = useIsFocused();
  const selected = useAppSelector(({ creditCard }) => creditCard.selCardDetail);
  const cardList = useAppSelector(({ creditCard }) => creditCard.creditCardList);
  const id = route.params?.customerCardInfoId;
  const isNamed = (card: ServerCardRecord | undefined) =>
    id === undefined || String(card?.customerCardInfoId) === String(id);

  const known = isNamed(selected) ? selected : cardList.find(isNamed);
  const lookUp = useLoad(
    async (post) => known ?? (Number(id) ? fetchCard(post, Number(id)) : undefined),
    { key: id },
  );
  const found = known ?? lookUp.data;

  const isMissing = isFocused && !isNamed(selected);
  const canSelect = isMissing && found !== undefined;
  const select = useEffectEvent(() => {
    // Its page tells of figures that don't come.
    setCreditCardDetail(found).catch(() => {});
  });
  useEffect(() => {
    if (canSelect) select();
  }, [canSelect]);

  const isNoCard = isMissing && !found && !lookUp.isLoading && !lookUp.hasFailed;
  const leave = useEffectEvent(() => {
    toast.show({ title: t('cash_detail_card_not_found') });
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.replace('TabBar');
  });
  useEffect(() => {
    if (isNoCard) leave();
  }, [isNoCard]);

  return { card: isNamed(selected) ? selected : undefined, lookUp };
}

/** Offers the statements of the card that is shown, if it has any. */
function useBillDownload(
  navigation: CardDetailProps['navigation'],
  card: CreditCardRecord | undefined,
): void {
  const { t } = useLocalization();
  const lastPeriodList = useAppSelector(({ creditCard }) => creditCard.lastPeriodList);
  const periods = card && lastPeriodList?.length ? lastPeriodList : undefined;
  useLayoutEffect(() => {
    const button = () => (
      <HeaderButton
        side="right"
        label={t('billDownload_txt')}
        color="text-link"
        onPress={() =>
          periods && navigation.navigate('PreviousStatements', { bill24PeriodList: periods })
        }
      />
    );
    navigation.setOptions({ headerRight: periods && button });
  }, [navigation, periods, t]);
}

function CardPage({ card, navigation, route }: CardDetailProps & { card: CreditCardRecord }) {
  const account = useAccountOfCard(card);
  const { isRefreshing, refresh } = useCardRefresh(card, account.refresh);

  // Whatever a wallet was connected for had to do with another card or screen.
  useEffect(() => void disconnectWallet(), []);

  return (
    <EStatement
      card={card}
      navigation={navigation}
      route={route}
      isRefreshing={isRefreshing}
      onRefresh={refresh}
      cardInfoComponent={
        <>
          <CardInfo card={card} />
          <CardLine card={card} account={account} />
          <CardOutside card={card} />
        </>
      }
    />
  );
}

/** Loads the balances of the account that a card spends from. */
function useAccountOfCard(card: CreditCardRecord): Load<void> {
  const { refreshVALimit } = useRefreshOperations();
  const spendsFromAccount = Boolean(card.vaBinding) || isAccountCard(card);
  return useLoad(async () => (spendsFromAccount ? refreshVALimit() : undefined), {
    on: 'focus',
    key: String(spendsFromAccount),
  });
}

function useCardRefresh(card: CreditCardRecord, refreshAccount: () => void) {
  const { setCreditCardDetail } = useRefreshOperations();
  const isFocused = useIsFocused();
  const [isRefreshing, setRefreshing] = useState(false);

  function loadFigures(): Promise<void> {
    // Without their cycle they show as loading.
    const { cycleDay, ...shown } = card;
    return setCreditCardDetail(shown).catch(() => putBackCycle(card));
  }

  async function refresh(): Promise<void> {
    setRefreshing(true);
    refreshAccount();
    await loadFigures();
    setRefreshing(false);
  }

  useCardChanges(() => void refresh());
  // What has just been refreshed isn't old.
  const renewFigures = useEffectEvent(() => {
    if (areFiguresOld(card)) void loadFigures();
  });
  useEffect(() => {
    if (isFocused) renewFigures();
  }, [isFocused]);
  // Those that stand there stay meanwhile. Its statements would take the page back to its top.
  useReturn(() => setCreditCardDetail(card).catch(() => {}), VISIT_AFTER_MS);

  return { isRefreshing, refresh: () => void refresh() };
}

/** Old figures, and the way to block the card, are better than none. */
function putBackCycle({ customerCardInfoId, cycleDay }: CreditCardRecord): void {
  const { selCardDetail } = appStore.getState().creditCard;
  if (selCardDetail?.customerCardInfoId !== customerCardInfoId) return;
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail({ ...selCardDetail, cycleDay }));
}

const styles = StyleSheet.create({
  page: { flex: 1 },
});
