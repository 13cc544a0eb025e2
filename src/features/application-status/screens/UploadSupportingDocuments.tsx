import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { Box, Button, Container, Skeleton, Text, useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import type { SupplementItem } from '../api';
import { useSupplement } from '../useSupplement';

type Check = {
  type: SupplementItem['supplementedType'];
  workflowKeyType: '1' | '2';
  descriptions: readonly MessageKey[];
};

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
  navigation,
}: RouteScreenProps<'UploadSupportingDocuments'>) {
  const { t } = useLocalization();
  const toast = useToast();
  const supplement = useSupplement(route.params?.channelApplyNo ?? '');
  const { items, isVerified, isBusy, verify } = supplement;

  const submit = async () => {
    if (!(await supplement.submit())) return;
    toast.show({ title: t('apply_guide_apply_success') });
    navigation.goBack();
  };

  return (
    <Container scroll contentContainerStyle={styles.page}>
      {items.length === 0 && <Skeleton style={styles.placeholder} />}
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
              disabled={isVerified || isBusy}
              style={styles.button}
              onPress={() => verify(workflowKeyType)}
            >
              {t(isVerified ? 'status_submitted' : 'apply_jumio_vertify')}
            </Button>
          </Box>
        ))}
      {isVerified && (
        <Button variant="primary" size="lg" widthFull loading={isBusy} onPress={submit}>
          {t('common_submit')}
        </Button>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 16 },
  placeholder: { height: 160 },
  card: { gap: 8, paddingVertical: 16 },
  button: { marginTop: 8 },
});
