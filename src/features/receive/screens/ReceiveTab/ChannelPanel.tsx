/*
 * Turns a receiver and a tab position into a row of tabs with the chosen channel open below it.
 * Positions count among the offered tabs, while the row shows just those that suit the receiver,
 * so an index is translated whenever it passes between the two. A press runs through choose, which
 * may ask for terms first, to onPosition; the position itself is kept by the caller.
 */
import { StyleSheet, View } from 'react-native';
import { routeNavigate, routePush } from '@/engine/navigation/navigationRef';
import { AGREEMENT } from '@/engine/store/records/accountRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { BankTransferGuide } from '@/features/account/offers/BankTransferGuide';
import { TessaryIcon } from '@/features/account/offers/TessaryIcon';
import { useLocalization } from '@/hooks';
import type { Translate } from '@/i18n/translate';
import { TabGroup, Text, useDialog } from '@/kit';
import { EmptyStatusPage, LoadingSkeleton } from '@/kit/display/EmptyStatus';
import type { TabLabel } from '@/kit/display/Tab';
import { PayNowMark } from '@/money/pay-now/PayNowMark';
import { Ormint } from '../../channels/Ormint';
import { PayNow } from '../../channels/PayNow';
import { lacksTerms } from '../../channels/useAccountTerms';
import { VELKPay } from '../../channels/VELKPay';
import { offeredTabs, type ReceiveChannelTab } from '../../receiveTabs';
import {
  canReceive,
  isOverLimit,
  type Receiver,
  type Receiving,
  receiverKey,
} from '../../receiving';

type ChannelPanelProps = {
  receiving: Receiving;
  /** Off while another screen is in front: then nothing goes on about any channel. */
  isOpen: boolean;
  /** It opens before long. */
  isLoading: boolean;
  /**
   * Gets the position among the offered tabs, not the index in the row that was pressed.
   */
  onPosition: (position: number) => void;
};

/** The ways to receive money on what was chosen, one of them open. */
export function ChannelPanel({ receiving, isOpen, isLoading, onPosition }: ChannelPanelProps) {
  const { t } = useLocalization();
  const { receiver, position } = receiving;
  const channels = useAppSelector(({ repayment }) => repayment.tradeChannelList);
  const usdHidePaynow = useAppSelector(({ global }) => global.usdHidePaynow);
  const usdHideLocalTransfer = useAppSelector(({ global }) => global.usdHideLocalTransfer);
  const askForTerms = useTermsDialog();

  const offered = offeredTabs(channels, { usdHidePaynow, usdHideLocalTransfer });
  // With five tabs offered, a card is left with PayNow and Ormint. Position 2 is then Ormint,
  // which stands at index 1 of the row.
  const shown = offered.filter(({ isForCards }) => isForCards || !receiver.creditTabsFlag);
  // Another receiver may not have the tab that was open.
  const active = shown.find((tab) => tab === offered[position]) ?? shown[0];

  // For an account, missing terms open the dialog and the position stays as it was. For a card the
  // condition is settled before askForTerms is called, so no dialog appears.
  const choose = (tab: ReceiveChannelTab) => {
    if (receiver.creditTabsFlag || !askForTerms(tab)) onPosition(offered.indexOf(tab));
  };

  // Must stay below the hooks: React needs them to run in the same order on each render, also when
  // the receiver changes to such a card.
  if (receiver.creditTabsFlag && !canReceive(receiver.selPayeeObj)) return <NoUsableCard />;
  // While isOpen is false the Scene is unmounted and loses its local state, but the row of tabs
  // remains. An index of -1 marks no tab as active when none is shown.
  return (
    <>
      <TabGroup
        tabs={shown.map((tab) => labelOf(tab, t))}
        activeIndex={active ? shown.indexOf(active) : -1}
        onTabPress={(index) => {
          // The index counts in the row, so it is looked up in shown and not in offered.
          const tab = shown[index];
          if (tab) choose(tab);
        }}
        edgeFadeColor="#FFFFFF"
      />
      <View style={styles.scene}>
        {active && isOpen && <Scene tab={active} receiver={receiver} />}
        {!isOpen && isLoading && <LoadingSkeleton lines={8} />}
      </View>
    </>
  );
}

/**
 * Replaces the row of tabs as well as the scene, and its button leads to the Credit route.
 */
function NoUsableCard() {
  const { t } = useLocalization();
  const action = { label: t('routeName_titleCard'), onPress: () => routeNavigate('Credit') };
  return (
    <EmptyStatusPage
      type="no-card"
      size="sm"
      intlKey="cash_centre_no_usable_card"
      action={action}
      respectSafeArea={false}
    />
  );
}

/**
 * The cases cover the keys of ReceiveChannelTab; a new key needs a label here and a case in Scene.
 */
function labelOf({ key }: ReceiveChannelTab, t: Translate): TabLabel {
  switch (key) {
    case 'velk_pay':
      return { logo: <VelkPayMark /> };
    case 'paynow':
      return { logo: <PayNowMark /> };
    case 'ormint':
      return { logo: <TessaryIcon type="ormint" /> };
    case 'back_transfer_local':
      return t('receive_local_transfer');
    case 'back_transfer_overseas':
      return t('receive_over_transfer');
  }
}

function VelkPayMark() {
  return (
    <Text fontSize={16} lineHeight={20} fontWeight="700" color="brand-blue">
      VELK PAY
    </Text>
  );
}

/** Leads to the account's page, where the terms of its ways to top up are accepted. */
function useTermsDialog() {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const wanted = {
    paynow: { type: AGREEMENT.bankTopUp, content: t('receive_tessaryaccount_agreementTxt') },
    ormint: { type: AGREEMENT.tokenTopUp, content: t('receive_tessarytoken_agreementTxt') },
  };

  // True means that the dialog was opened and the press is dealt with; false lets the caller open
  // the tab. The terms are looked up at the moment of the press, not when the panel was rendered.
  return ({ key }: ReceiveChannelTab): boolean => {
    // The other tabs have no terms to ask for and are let through.
    const terms = key === 'paynow' || key === 'ormint' ? wanted[key] : undefined;
    if (!terms || !lacksTerms(terms.type)) return false;
    showDialog({ content: terms.content, onOk: () => routePush('TessaryIndex') });
    return true;
  };
}

/** A code is made for one receiver: another one finds none. */
function Scene({ tab, receiver }: { tab: ReceiveChannelTab; receiver: Receiver }) {
  const isVaLimit = isOverLimit(receiver);
  // The key on PayNow makes React drop it with its state when the receiver changes, for example
  // from SGD to card 7. Ormint has no key and stays mounted with new properties.
  switch (tab.key) {
    case 'velk_pay':
      return <VELKPay isVaLimit={isVaLimit} />;
    case 'paynow':
      return <PayNow key={receiverKey(receiver)} {...receiver} isVaLimit={isVaLimit} />;
    case 'ormint':
      return <Ormint {...receiver} isVaLimit={isVaLimit} />;
    case 'back_transfer_local':
      return <BankTransferGuide kind="local" isVaLimit={isVaLimit} delayNotice />;
    case 'back_transfer_overseas':
      return <BankTransferGuide kind="overseas" isVaLimit={isVaLimit} />;
  }
}

/**
 * Takes the height that the row of tabs leaves.
 */
const styles = StyleSheet.create({ scene: { flex: 1 } });
