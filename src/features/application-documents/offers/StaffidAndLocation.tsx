/*
 * Shows, for reading only, the referrer details kept in the `cardApply` part of the store. They
 * have two sources, the extra parameters and the data of a scanned code, and either one is enough
 * for the panel to appear. If both are there, the entries of the first stand above the code of the
 * second.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { Text, VStack } from '@/kit';
import { cardSurface } from '@/kit/layout/cardSurface';

/** What the scanned code's kinds of referrer are called. */
const REFERRERS: Readonly<Record<number, MessageKey>> = {
  1: 'apply_referral_code_salesman',
  2: 'apply_referral_code_agent',
  3: 'apply_referral_code_personage',
};

/** Shows who brought the application in; nothing when nobody did. */
export function StaffidAndLocation() {
  const { t } = useLocalization();
  // Either source may be absent from the store; the empty object lets its fields be read as
  // undefined.
  const { staff_id, location } = useAppSelector(({ cardApply }) => cardApply.applyExtraParms) ?? {};
  const { agentCode, scanType } = useAppSelector(({ cardApply }) => cardApply.scanCodeData) ?? {};
  // A location by itself doesn't bring up the panel, since it is shown together with `staff_id`.
  if (!staff_id && !agentCode) return null;

  // The conversion accepts the type as a number or as text: "2" finds the agent's title. A missing
  // or unknown type finds nothing, and the label stays without an addition.
  const referrer = REFERRERS[Number(scanType)];
  return (
    <VStack style={styles.panel}>
      {staff_id ? (
        <>
          <Entry label={t('apply_form_agent_code')} value={staff_id} />
          <Entry label={t('apply_form_location')} value={location} />
        </>
      ) : null}
      {agentCode ? (
        <Entry label={t('apply_referral_code') + (referrer ? t(referrer) : '')} value={agentCode} />
      ) : null}
    </VStack>
  );
}

/**
 * Looks like a form field but can't be edited. A long value is cut to one line to keep the box at
 * its fixed height.
 */
function Entry({ label, value }: { label: string; value: string | undefined }) {
  return (
    <VStack style={styles.entry}>
      <Text variant="body-md">{label}</Text>
      <View style={styles.value}>
        <Text fontSize={18} numberOfLines={1}>
          {value}
        </Text>
      </View>
    </VStack>
  );
}

const styles = StyleSheet.create({
  panel: { ...cardSurface, gap: 16, padding: 16 },
  entry: { gap: 8 },
  value: {
    height: 48,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: radius.xxs,
    backgroundColor: colors.background.form,
  },
});
