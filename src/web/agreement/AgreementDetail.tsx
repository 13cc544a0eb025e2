import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import {
  type AgreementUpdateInfo,
  resolveAgreementById,
} from '@/engine/agreements/agreementUpdate';
import { useLocalization } from '@/i18n/useLocalization';
import { Button } from '@/kit/buttons/Button';
import { Center } from '@/kit/layout/Center';
import { Container } from '@/kit/layout/Container';
import { Spinner } from '@/kit/layout/Spinner';
import { View } from '@/kit/layout/View';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { trackLegalAgreement } from '@/tracking/trackLegalAgreement';
import { usePageView } from '@/tracking/usePageView';
import { readText } from '../readText';
import { WebView } from '../WebView';
import { useAgreeAgreementUpdate } from './useAgreeAgreementUpdate';

export type AgreementDetailParams = {
  agreementId?: string;
  /** With all three of these, the agreement shows without asking the server for it. */
  policyUrl?: string;
  agreementType?: string;
  agreementVersion?: string;
  /** The user has agreed to this version already. */
  signed?: boolean;
  /** Where the user came from. */
  scene?: string;
};

/** One legal agreement, and the button to agree to it. */
export function AgreementDetail({ route, navigation }: RouteScreenProps<'AgreementDetail'>) {
  const { params = {} } = route;
  const agreementId = readText(params.agreementId);
  const scene = readText(params.scene) ?? 'deeplink';
  const { t } = useLocalization();
  const [detail, setDetail] = useState(() => detailFromParams(params));
  const [isAgreed, setAgreed] = useState(params.signed === true);
  const { submitting, agree } = useAgreeAgreementUpdate(detail, () => setAgreed(true), scene);

  usePageView(trackLegalAgreement, 'privacyPolicyPageView', () => ({
    agreement_id: agreementId,
    agreement_version: detail?.agreementVersion,
    agreement_type: detail?.agreementType,
    scene,
    is_required: false,
  }));

  useEffect(() => {
    if (detail || !agreementId) return;
    let isWanted = true;
    void resolveAgreementById(agreementId).then((found) => {
      if (!isWanted) return;
      if (found) {
        setDetail(found.info);
        setAgreed(found.signed);
      } else {
        navigation.goBack();
      }
    });
    return () => {
      isWanted = false;
    };
  }, [detail, agreementId, navigation]);

  if (!detail) {
    return (
      <Center style={styles.page}>
        <Spinner />
      </Center>
    );
  }
  const footer = (
    <View style={styles.footer}>
      <Button
        variant="primary"
        size="lg"
        widthFull
        disabled={isAgreed}
        loading={submitting && !isAgreed}
        onPress={agree}
      >
        {t(isAgreed ? 'agreement_update_agreed' : 'agreement_update_agree')}
      </Button>
    </View>
  );
  return (
    <View style={styles.page}>
      <Container gutter={false} footer={footer}>
        <WebView url={detail.policyUrl} />
      </Container>
    </View>
  );
}

function detailFromParams(params: AgreementDetailParams): AgreementUpdateInfo | undefined {
  const policyUrl = readText(params.policyUrl);
  const agreementType = readText(params.agreementType);
  const agreementVersion = readText(params.agreementVersion);
  if (!policyUrl || !agreementType || !agreementVersion) return undefined;
  const agreementId = readText(params.agreementId) ?? '';
  return { agreementId, policyUrl, agreementType, agreementVersion };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.white },
  footer: { padding: 16 },
});
