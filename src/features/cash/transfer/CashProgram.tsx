import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import type { DictEntry } from '@/engine/dictionary/dictionaryEntries';
import { toThousandFilter } from '@/engine/utilities/amounts';
import { CardListHeader } from '@/features/cards/offers/CardListHeader';
import { AgreementCheckbox } from '@/forms/agreements/AgreementCheckbox';
import { FormPage } from '@/forms/form/FormPage';
import { useOptionLabel } from '@/forms/form/fieldOptions';
import { useLocalization, useRefreshData } from '@/hooks';
import {
  BottomSheet,
  Button,
  CardIcon,
  ChevronRightIcon,
  Divider,
  ErrorText,
  FormCard,
  FormCardBody,
  FormCardHeader,
  HStack,
  Input,
  Pressable,
  SelectSheet,
  Text,
  useDisclose,
  useToast,
  VStack,
} from '@/kit';
import type { ShakeHandle } from '@/kit/display/ShakeAnimation';
import { TRANSFER_CURRENCY } from '../api';
import { PayeeCard, SearchList } from '../payees';
import { AvailableAmount } from './AvailableAmount';
import { CARD_ROW_HEIGHT, Card } from './Card';
import { TransferPurpose } from './TransferPurpose';
import { canPay, isOutOfRange, isTooLow, limitDecimals, PLAIN_TEXT } from './transferRules';
import { useTransferCheck } from './useTransferCheck';

const SYMBOL = 'S$';

/** Says what is sent to a payee, from which card and what for. Nothing is ordered yet. */
export function CashProgram() {
  const { t } = useLocalization();
  const { selCardDetail: payerCard, selPayeeDetail: payee } = useRefreshData();
  const toast = useToast();
  const limits = useAppConfig((config) => config.priceLimit.remittoCashLimit);
  const [amount, setAmount] = useState('');
  const [hasAmountError, setAmountError] = useState(false);
  const [transferPurpose, setPurpose] = useState<DictEntry>();
  const [isPurposeMissing, setPurposeMissing] = useState(false);
  const [remark, setRemark] = useState('');
  const feeConsent = useConsent();
  const coolingOffConsent = useConsent();
  const { isBusy, submit } = useTransferCheck();

  const createOrder = () => {
    const customerRemark = remark.trim();
    const missing = [feeConsent, coolingOffConsent].filter(({ isGiven }) => !isGiven);
    for (const { shaking } of missing) shaking.current?.shake();

    if (missing.length > 0) return;
    if (!payerCard) toast.show({ title: t('remitto_cash_payment_rule') });
    else if (!payee) toast.show({ title: t('remitto_cash_sel_account') });
    else if (!PLAIN_TEXT.test(customerRemark)) {
      toast.show({ title: t('remitto_cash_comments_rule') });
    } else if (!transferPurpose) setPurposeMissing(true);
    else if (isTooLow(amount, limits)) setAmountError(true);
    else void submit({ payerCard, payee, amount, transferPurpose, customerRemark });
  };

  const range = (symbol = '') =>
    t('remitto_transfer_num_tip', {
      min: symbol + toThousandFilter(limits.min),
      max: symbol + toThousandFilter(limits.singleMax),
    });

  return (
    <FormPage>
      <PayerField />
      <PayeeField />
      <FormCard>
        <FormCardHeader hideDivider>
          {`${t('remitto_cash_transfer')} (${TRANSFER_CURRENCY})`}
        </FormCardHeader>
        <FormCardBody style={styles.amount}>
          <Input
            currency={SYMBOL}
            value={amount}
            onChangeText={(typed) => {
              const text = limitDecimals(typed);
              setAmount(text);
              setAmountError(isOutOfRange(text, limits));
            }}
            error={hasAmountError}
            placeholder={range()}
            accessibilityLabel={t('remitto_cash_transfer')}
            keyboardType="decimal-pad"
            maxLength={10}
          />
          {hasAmountError && <ErrorText style={styles.error}>{range(SYMBOL)}</ErrorText>}
          <Text variant="body-sm" color="text-sec">
            {t('remitto_cash_arrive')}
          </Text>
          <Divider />
          <PurposeField
            purpose={transferPurpose}
            isMissing={isPurposeMissing}
            onChoose={(chosen) => {
              setPurpose(chosen);
              setPurposeMissing(false);
            }}
          />
        </FormCardBody>
      </FormCard>
      <FormCard>
        <FormCardHeader hideDivider>{t('remitto_cash_comments')}</FormCardHeader>
        <FormCardBody>
          <Input
            value={remark}
            onChangeText={setRemark}
            placeholder={t('remitto_cash_comments_rule')}
            accessibilityLabel={t('remitto_cash_comments')}
            multiline
            maxLength={64}
            containerStyle={styles.comment}
          />
        </FormCardBody>
      </FormCard>
      <VStack style={styles.consents}>
        <Text variant="subtitle-sm">{t('pay_policy_title')}</Text>
        <AgreementCheckbox
          type="custom"
          text={t('pay_policy_content1')}
          onChange={feeConsent.give}
          shakeAnimationRef={feeConsent.shaking}
        />
        <AgreementCheckbox
          type="custom"
          text={t('pay_policy_content2')}
          onChange={coolingOffConsent.give}
          shakeAnimationRef={coolingOffConsent.shaking}
        />
      </VStack>
      <Button variant="primary" size="lg" widthFull loading={isBusy} onPress={createOrder}>
        {t('common_next')}
      </Button>
    </FormPage>
  );
}

function useConsent() {
  const [isGiven, give] = useState(false);
  const shaking = useRef<ShakeHandle>(null);
  return { isGiven, give, shaking };
}

/** The card that pays. */
function PayerField() {
  const { t } = useLocalization();
  const {
    selCardDetail: card,
    creditCardList,
    refreshData,
    setCreditCardDetail,
  } = useRefreshData();
  const sheet = useDisclose();
  const isChosen = Boolean(card?.dispalyCardNo2);
  const cards = creditCardList.filter(canPay);
  const findCard = (id: string) => cards.find((one) => String(one.customerCardInfoId) === id);

  const choose = () => {
    // Those that are known can be chosen from all the same, and the request tells of its failure.
    refreshData('creditCardList').catch(() => {});
    sheet.onOpen();
  };

  return (
    <FormCard>
      <FormCardHeader hideDivider>{t('remitto_cash_card')}</FormCardHeader>
      <FormCardBody style={styles.field}>
        <ChoiceRow onPress={choose}>
          {card && isChosen ? (
            <CardListHeader card={card} style={styles.fill} />
          ) : (
            <HStack style={styles.nothing}>
              <CardIcon width={24} color="icon-secondary" />
              <Text variant="body-md" color="text-ter">
                {t('remitto_cash_sel_card')}
              </Text>
            </HStack>
          )}
        </ChoiceRow>
        {card?.currencyBalanceView !== undefined && (
          <HStack style={styles.balance}>
            <Text variant="body-sm" color="text-sec">
              {`${t('remitto_cash_balance')}:`}
            </Text>
            <AvailableAmount card={card} />
          </HStack>
        )}
      </FormCardBody>
      <SelectSheet
        isOpen={sheet.isOpen}
        onClose={sheet.onClose}
        title={t('remitto_cash_sel_pay_card')}
        options={cards.map(({ customerCardInfoId, cardProductName }) => ({
          value: String(customerCardInfoId),
          label: cardProductName,
        }))}
        value={card && String(card.customerCardInfoId)}
        onChange={(id) => void setCreditCardDetail(findCard(id)).catch(() => {})}
        rowHeight={CARD_ROW_HEIGHT}
        renderItem={({ value }, isPicked, onPress) => (
          <Card cardInfo={findCard(value)} selected={isPicked} onClick={onPress} />
        )}
      />
    </FormCard>
  );
}

/** Who gets the money. */
function PayeeField() {
  const { t } = useLocalization();
  const { selPayeeDetail: payee, setPayeeDetail } = useRefreshData();
  const sheet = useDisclose();
  return (
    <FormCard>
      <FormCardHeader hideDivider>{t('remitto_cash_bank')}</FormCardHeader>
      <FormCardBody>
        <ChoiceRow onPress={sheet.onOpen}>
          {payee?.bankCode ? (
            <View style={styles.fill}>
              <PayeeCard {...payee} />
            </View>
          ) : (
            <Text variant="body-md" color="text-ter" style={styles.fill}>
              {t('remitto_cash_sel_account')}
            </Text>
          )}
        </ChoiceRow>
      </FormCardBody>
      <BottomSheet
        isOpen={sheet.isOpen}
        onClose={sheet.onClose}
        title={t('remitto_cash_bank')}
        fixed
      >
        <SearchList
          variant="sheet"
          hideUnavailable
          selectedId={payee?.id}
          onclick={(chosen) => {
            setPayeeDetail(chosen);
            sheet.onClose();
          }}
        />
      </BottomSheet>
    </FormCard>
  );
}

type PurposeFieldProps = {
  purpose: DictEntry | undefined;
  isMissing: boolean;
  onChoose: (purpose: DictEntry) => void;
};

function PurposeField({ purpose, isMissing, onChoose }: PurposeFieldProps) {
  const { t } = useLocalization();
  const labelOf = useOptionLabel();
  const [isOpen, setOpen] = useState(false);
  return (
    <VStack style={styles.purpose}>
      <ChoiceRow onPress={() => setOpen(true)}>
        <Text variant="subtitle-sm" style={styles.fill}>
          {t('remitto_transfer_purpose')}
        </Text>
        {!purpose && (
          <Text variant="body-md" color="text-ter">
            {t('remitto_transfer_purpose_please')}
          </Text>
        )}
      </ChoiceRow>
      {isMissing && (
        <ErrorText style={styles.error}>{t('remitto_transfer_purpose_please')}</ErrorText>
      )}
      {purpose && <Text variant="body-md">{labelOf(purpose)}</Text>}
      <TransferPurpose open={isOpen} setOpen={setOpen} value={purpose?.value} onOk={onChoose} />
    </VStack>
  );
}

function ChoiceRow({ onPress, children }: { onPress: () => void; children: ReactNode }) {
  return (
    <Pressable onPress={onPress} style={styles.choice}>
      {children}
      <ChevronRightIcon width={20} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  field: { gap: 12 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
  fill: { flex: 1 },
  nothing: { flex: 1, alignItems: 'center', gap: 8 },
  balance: {
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: radius.xs,
    backgroundColor: colors.background.form,
  },
  amount: { gap: 12 },
  error: { paddingTop: 0 },
  purpose: { gap: 8 },
  comment: { minHeight: 96 },
  consents: { gap: 12 },
});
