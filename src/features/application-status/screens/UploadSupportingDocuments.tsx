/*
 * Shows a card with a button for each kind of identity check that an application's loaded items
 * call for, and lets the applicant hand the result in. The outer component loads the items by
 * application number and shows an empty page when there are none. The inner one passes the first
 * item to `useSupplement`, which opens the case, runs the check and keeps the verified result.
 * Until that result exists there is no submit button. Once it has been handed in, control returns
 * through `onSubmitted`, which shows a toast and leaves the screen.
 */
import { StyleSheet } from 'react-native';
import { leaveScreen } from '@/engine/navigation/navigationRef';
import { useLoad, useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { Box, Button, Container, MainButton, Skeleton, Text, useToast } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { LoadedPage } from '@/kit/display/LoadedPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchSupplementItems, type SupplementItem } from '../api';
import { useSupplement } from '../useSupplement';

type Check = {
  type: SupplementItem['supplementedType'];
  workflowKeyType: '1' | '2';
  descriptions: readonly MessageKey[];
};

/**
 * The cards follow the order of this table, not that of the items. Because the table is filtered
 * rather than the items, two items of type 1 still give one card, and an item of a type that isn't
 * listed here gives none.
 */
const checks: readonly Check[] = [
  { type: 2, workflowKeyType: '1', descriptions: ['apply_jumio_passportDesc1_'] },
  {
    type: 1,
    workflowKeyType: '2',
    descriptions: [
      'apply_jumio_passportDesc1',
      'apply_jumio_passportDesc2',
      'apply_jumio_passportDesc3',
    ],
  },
];

/** Runs the identity check that an application waits for, and hands its result in. */
export function UploadSupportingDocuments({
  route,
}: RouteScreenProps<'UploadSupportingDocuments'>) {
  const { t } = useLocalization();
  const toast = useToast();
  const channelApplyNo = route.params?.channelApplyNo ?? '';
  const items = useLoad((post) => fetchSupplementItems(post, channelApplyNo), {
    key: channelApplyNo,
  });

  const leave = () => {
    toast.show({ title: t('apply_guide_apply_success') });
    leaveScreen(route.key);
  };

  // Taking the first item apart from the rest settles the empty list and also gives the non-empty
  // tuple that `SupplementChecks` needs, since it reads `items[0]` without a check.
  return (
    <LoadedPage load={items} placeholder={<Skeleton style={styles.placeholder} />}>
      {([item, ...others]) =>
        item ? (
          <SupplementChecks
            channelApplyNo={channelApplyNo}
            items={[item, ...others]}
            onSubmitted={leave}
          />
        ) : (
          <EmptyStatusPage />
        )
      }
    </LoadedPage>
  );
}

type SupplementChecksProps = {
  channelApplyNo: string;
  /** The first one names the case that all of them belong to. */
  items: [SupplementItem, ...SupplementItem[]];
  onSubmitted: () => void;
};

function SupplementChecks({ channelApplyNo, items, onSubmitted }: SupplementChecksProps) {
  const { t } = useLocalization();
  const { isVerified, verification, submission } = useSupplement({
    channelApplyNo,
    item: items[0],
    onSubmitted,
  });

  // The cards share one `isVerified` and one `verification`. A check running from one card
  // disables the buttons of the others, and one passed check marks them all as submitted.
  return (
    <Container scroll contentContainerStyle={styles.page}>
      {checks
        .filter(({ type }) => items.some(({ supplementedType }) => supplementedType === type))
        .map(({ type, workflowKeyType, descriptions }) => (
          <Box card key={type} style={styles.card}>
            <Text variant="heading-xs">{t('apply_jumio_passportTitle')}</Text>
            {descriptions.map((key) => (
              <Text key={key} variant="body-md" color="text-sec">
                {t(key)}
              </Text>
            ))}
            <Button
              variant={isVerified ? 'text' : 'primary'}
              size="lg"
              disabled={isVerified || verification.isBusy}
              style={styles.button}
              onPress={() => verification.submit(workflowKeyType)}
            >
              {t(isVerified ? 'status_submitted' : 'apply_jumio_vertify')}
            </Button>
          </Box>
        ))}
      {isVerified && (
        <MainButton loading={submission.isBusy} onPress={submission.submit}>
          {t('common_submit')}
        </MainButton>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 16 },
  placeholder: { height: 160, margin: 16 },
  card: { gap: 8, paddingVertical: 16 },
  button: { marginTop: 8 },
});
