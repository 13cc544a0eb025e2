/*
 * Lets the customer pick the payee in a bottom sheet and shows the one picked. The choice is read
 * from and written to the shared data of useRefreshData, so the parent passes in only whether the
 * form is busy. A pick updates that data, which renders the row anew.
 */
import { StyleSheet, View } from 'react-native';
import { useLocalization, useRefreshData } from '@/hooks';
import { BottomSheet, FormCard, FormCardBody, FormCardHeader, Text, useDisclose } from '@/kit';
import { PayeeCard, SearchList } from '../payees';
import { ChoiceRow, type ChoiceRowProps } from './ChoiceRow';

/** Who gets the money. */
export function PayeeField({ isBusy }: Pick<ChoiceRowProps, 'isBusy'>) {
  const { t } = useLocalization();
  // A payee without a bankCode counts as none: the row then shows the prompt, though its id is
  // still passed to the list as the selected one.
  const { selPayeeDetail: payee, setPayeeDetail } = useRefreshData();
  const sheet = useDisclose();
  return (
    <FormCard>
      <FormCardHeader hideDivider>{t('remitto_cash_bank')}</FormCardHeader>
      <FormCardBody>
        <ChoiceRow isBusy={isBusy} onPress={sheet.onOpen}>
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
            // The choice is stored before the sheet closes. Closing the sheet without a pick
            // leaves the earlier payee in place.
            setPayeeDetail(chosen);
            sheet.onClose();
          }}
        />
      </BottomSheet>
    </FormCard>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
