/*
 * Lays out the payment sheet: payee, amount, fee, methods to pay with, terms for card orders and
 * the final button. All state lives in the flow, and the sheet only reads it and calls back.
 * Choosing a row sets the flow's method, and the button then asks the flow to check and carry on.
 * Methods that need activation leave the sheet for another screen instead.
 */
import { StyleSheet, View } from 'react-native';
import { radius } from '@/design/spacing';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { AgreementCheckbox } from '@/forms/agreements/AgreementCheckbox';
import { useLocalization } from '@/hooks';
import {
  ArrowDownIcon,
  Button,
  Center,
  Divider,
  RadioGroup,
  ScrollView,
  Spinner,
  Text,
  useToast,
  VStack,
} from '@/kit';
import { LoadFailedBlock } from '@/kit/display/LoadFailedBlock';
import { TextAmount } from '@/kit/display/TextAmount';
import { hasSymbol } from '../hasSymbol';
import { payeeKind } from '../payeeKind';
import { PAY_TYPE, type QRData } from '../qrData';
import { PayFeeSummary } from './PayFeeSummary';
import { PayMethodItem } from './PayMethodItem';
import { type PayMethod, shownMethods } from './payMethods';
import type { PayFlow } from './usePayFlow';

type PayMethodSheetProps = { flow: PayFlow; QRData: QRData };

/** What is paid, from which card or account, and what it costs. */
export function PayMethodSheet({ flow, QRData }: PayMethodSheetProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const { methodSelect, loadingPayMethoud, loadingFee, payLoading, loadingOTP } = flow;
  const isMerchant = QRData.payType === PAY_TYPE.merchant;

  // checkBeforePayment both starts the payment and reports on it: a text that comes back is the
  // reason it was refused and goes into a toast, while an empty result means there is nothing to
  // tell.
  const pay = () => {
    const refusal = flow.checkBeforePayment();
    if (refusal) toast.show({ title: refusal });
  };

  // The note about Tessary is shown to merchants also when there is no tessaryInfo at all, because
  // a missing flag counts as false. The terms and the button stay outside the scroller, so a long
  // list can't push them away. The button waits for the methods and the fee, and needs a chosen
  // method; while a code is requested or a payment runs, it shows as loading.
  return (
    <VStack style={styles.sheet}>
      {/* Gives way, so that the button is in sight on every phone. */}
      <ScrollView contentContainerStyle={styles.content}>
        <Payee {...QRData} />
        <Center>
          <TextAmount
            variant="heading-xxl"
            value={flow.amount}
            currency={QRData.currency}
            isUpi
            showcurrencySymbol={hasSymbol(QRData.currency)}
          />
        </Center>
        <PayFeeSummary {...flow} QRData={QRData} />
        <View style={styles.box}>
          <Text variant="subtitle-sm">{t('pay_available_accounts')}</Text>
          <PayMethodList flow={flow} />
          {isMerchant && !flow.tessaryInfo?.availableLabelFlag && (
            <>
              <Divider />
              <Text variant="caption-md-400" color="text-sec">
                {t('pay_not_supported_tessary')}
              </Text>
            </>
          )}
          {flow.showViewAll && (
            <Button variant="text" rightIcon={<ArrowDownIcon width={12} />} onPress={flow.viewAll}>
              {t('va_view_all')}
            </Button>
          )}
        </View>
      </ScrollView>
      {QRData.payType === PAY_TYPE.cardOrder && (
        <AgreementCheckbox
          type="qrc_pay"
          selDefault
          shakeAnimationRef={flow.shakeAnimationRef}
          onChange={flow.setHaveAgreeTerms}
        />
      )}
      <Button
        variant="primary"
        size="lg"
        disabled={loadingPayMethoud || loadingFee || !methodSelect}
        loading={loadingOTP || payLoading}
        onPress={pay}
      >
        {t('routeName_pay')}
      </Button>
    </VStack>
  );
}

function Payee(code: Pick<QRData, 'payType' | 'accountName'>) {
  const { t } = useLocalization();
  return (
    <VStack style={styles.payee}>
      <Text variant="body-md" color="text-sec">
        {payeeKind(code, t)}
      </Text>
      <Text fontSize={18} fontWeight="500" textAlign="center">
        {code.accountName}
      </Text>
    </VStack>
  );
}

/**
 * Reads the flow's list and turns it into radio rows keyed by account number. While the methods
 * load, a spinner stands in for everything, so neither the "no usable account" text nor the retry
 * block flashes up before the answer is there.
 */
function PayMethodList({ flow }: { flow: PayFlow }) {
  const { t } = useLocalization();
  const { methodList, methodSelect, showViewAll } = flow;
  if (flow.loadingPayMethoud) return <Spinner style={styles.waiting} />;

  // The radio group and the row's own tap both come here, so the guard holds for either. While a
  // fee is loading the choice is dropped, which keeps the fee on its way matched to the method it
  // was asked for. A number that isn't in the list changes nothing.
  const choose = (chosenNo: string) => {
    const method = methodList.find(({ accountNo }) => accountNo === chosenNo);
    if (method && !flow.loadingFee) flow.setMethodSelect(method);
  };
  // The flow must agree to stop before the payer is taken elsewhere; when stop() returns false,
  // nobody navigates and the sheet stays as it is. The account's terms need its currency, a card
  // needs no parameters.
  const activate = ({ isTessary, currency }: PayMethod) => {
    if (!flow.stop()) return;
    if (isTessary) routeNavigate('TessaryAgree', { currency, backType: 'back' });
    else routeNavigate('Credit');
  };
  // showViewAll doubles as "the list is folded". With four visible methods and the fourth
  // selected, the first, second and fourth are shown; once unfolded, all four are.
  const shown = shownMethods(methodList, showViewAll, methodSelect);

  // An empty list is explained only when loading succeeded, since after a failure it says nothing
  // about what the payer owns. The retry block doesn't depend on the list, so it can also stand
  // below rows that did arrive.
  return (
    <>
      <RadioGroup value={methodSelect?.accountNo} onChange={choose}>
        {shown.map((method) => (
          <PayMethodItem
            key={method.accountNo}
            item={method}
            isLoading={flow.loadingFee}
            isUpi={flow.isUpi}
            onPress={() => choose(method.accountNo)}
            onActivatePress={() => activate(method)}
          />
        ))}
      </RadioGroup>
      {shown.length === 0 && !flow.hasFailed && (
        <Text variant="body-sm" color="text-sec">
          {t('pay_no_usable_account')}
        </Text>
      )}
      {flow.hasFailed && <LoadFailedBlock onRetry={flow.checkAgain} />}
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, gap: 16, paddingHorizontal: 8, paddingVertical: 16 },
  content: { gap: 16 },
  payee: { alignItems: 'center', gap: 4 },
  box: { gap: 8, padding: 16, borderRadius: radius.xs, backgroundColor: '#FFFFFF' },
  waiting: { height: 50 },
});
