/*
 * Lays out two rows of cells for the feature grid: the ways to top up, and repaying beside linking
 * a card. The rows keep no state, so what they show follows from their props and the translations,
 * and a tap goes to the handler that the parent passed in.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '@/hooks';
import { TessaryIcon } from '../offers/TessaryIcon';
import { FeatureCell } from './FeatureCell';
import { LinkPicture, RepaymentPicture } from './featurePictures';

/** The rows of the feature grid. Without actions they are pictures of themselves, for the guide. */
type RowProps = { ref?: Ref<View> };

type TopUpRowProps = RowProps & {
  /**
   * True when left out. False greys the logo and mutes the digital cell, yet onDigital is still
   * handed to it.
   */
  isDigitalAllowed?: boolean;
  onBank?: () => void;
  onDigital?: () => void;
};

export function TopUpRow({ ref, isDigitalAllowed = true, onBank, onDigital }: TopUpRowProps) {
  const { t } = useLocalization();
  // The row must stay a native view of its own for the ref to be of use; Android may otherwise
  // flatten a view that only does layout.
  return (
    <View ref={ref} collapsable={false} style={styles.row}>
      <FeatureCell
        logo={<TessaryIcon type="lomary_border" />}
        subtitle={t('tessary_bank_topup')}
        onPress={onBank}
      />
      <FeatureCell
        logo={
          <TessaryIcon
            type="ormint_border"
            tintColor={isDigitalAllowed ? undefined : 'icon-secondary'}
          />
        }
        subtitle={t('tessary_digital_topup')}
        muted={!isDigitalAllowed}
        onPress={onDigital}
      />
    </View>
  );
}

type RepaymentRowProps = RowProps & {
  /** Of the card that is linked to the account. */
  linkedCardNumber: string | undefined;
  onRepay?: () => void;
  onLink?: () => void;
};

export function RepaymentRow({ ref, linkedCardNumber, onRepay, onLink }: RepaymentRowProps) {
  const { t } = useLocalization();
  // A linked number shows its last four characters, so "12345678" reads as 5678. Undefined and an
  // empty string both count as not linked, which brings the invitation and the arrow back.
  return (
    <View ref={ref} collapsable={false} style={styles.row}>
      <FeatureCell
        title={t('tessary_repayment')}
        subtitle={t('tessary_instantly_credit')}
        illustration={<RepaymentPicture />}
        onPress={onRepay}
      />
      <FeatureCell
        title={t('link_card')}
        subtitle={
          linkedCardNumber
            ? `${t('tessary_linked')} (${linkedCardNumber.slice(-4)})`
            : t('tessary_increase_spend_limit')
        }
        illustration={<LinkPicture />}
        showArrow={!linkedCardNumber}
        onPress={onLink}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
});
