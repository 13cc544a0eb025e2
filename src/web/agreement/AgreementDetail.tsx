/*
 * Shows one agreement in a web view with a footer button for agreeing to it. The agreement is
 * taken from the route params when they are complete and is otherwise looked up by its id; both
 * ways produce the same shape, which AgreementPage renders. That page keeps its own agreed state,
 * which the consent hook turns on once the server has accepted. Without an id or complete params
 * the empty page shows, and a failed lookup can be tried again.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import {
  type AgreementUpdateInfo,
  resolveAgreementById,
} from '@/engine/agreements/agreementUpdate';
import { useLoad } from '@/hooks';
import { useLocalization } from '@/i18n/useLocalization';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { Center } from '@/kit/layout/Center';
import { Container } from '@/kit/layout/Container';
import { FooterButton } from '@/kit/layout/FooterButton';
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

/** An agreement, with whether the user has agreed to this version of it. */
type Agreement = { info: AgreementUpdateInfo; signed: boolean };

/** One legal agreement, and the button to agree to it. */
export function AgreementDetail({ route }: RouteScreenProps<'AgreementDetail'>) {
  const { params = {} } = route;
  const agreementId = readText(params.agreementId);
  const scene = readText(params.scene) ?? 'deeplink';
  const given = agreementFromParams(params);
  // With complete params the loader returns them and sends no request. The key ties the load to
  // the id, so another id is another load.
  const found = useLoad(async () => given ?? findAgreement(agreementId), { key: agreementId });
  // Params win over loaded data, which lets the agreement show on the first render instead of
  // after the load has settled.
  const agreement = given ?? found.data;

  usePageView(trackLegalAgreement, 'privacyPolicyPageView', () => ({
    agreement_id: agreementId,
    agreement_version: agreement?.info.agreementVersion,
    agreement_type: agreement?.info.agreementType,
    scene,
    is_required: false,
  }));

  // The key gives each agreement a page with fresh state. Without it, a move from a signed
  // agreement to another id would keep the button at agreed.
  if (agreement) return <AgreementPage key={agreementId} {...agreement} scene={scene} />;
  const placeholder = (
    <Center style={styles.page}>
      <Spinner />
    </Center>
  );
  // The inner function is reached only when a load succeeded and found nothing, as any agreement
  // has returned above.
  return (
    <LoadedPage load={found} placeholder={placeholder}>
      {() => <EmptyStatusPage />}
    </LoadedPage>
  );
}

function AgreementPage({ info, signed, scene }: Agreement & { scene: string }) {
  const { t } = useLocalization();
  // The param only seeds this state; a later change of signed under the same id has no effect
  // here.
  const [isAgreed, setAgreed] = useState(signed);
  const { submitting, agree } = useAgreeAgreementUpdate(info, () => setAgreed(true), scene);

  // The hook keeps submitting true after a success, so loading also depends on isAgreed. Otherwise
  // the button would go on loading after the consent is recorded.
  const footer = (
    <FooterButton disabled={isAgreed} loading={submitting && !isAgreed} onPress={agree}>
      {t(isAgreed ? 'agreement_update_agreed' : 'agreement_update_agree')}
    </FooterButton>
  );
  return (
    <View style={styles.page}>
      <Container gutter={false} footer={footer}>
        <WebView url={info.policyUrl} />
      </Container>
    </View>
  );
}

/**
 * All or nothing: if the address, type or version is missing, the others are dropped and the
 * lookup by id takes over.
 */
function agreementFromParams(params: AgreementDetailParams): Agreement | undefined {
  const policyUrl = readText(params.policyUrl);
  const agreementType = readText(params.agreementType);
  const agreementVersion = readText(params.agreementVersion);
  if (!policyUrl || !agreementType || !agreementVersion) return undefined;
  // The id isn't required here, so an agreement can show with an empty one, and its consent is
  // then sent with that empty id.
  const agreementId = readText(params.agreementId) ?? '';
  const info = { agreementId, policyUrl, agreementType, agreementVersion };
  // Only the boolean true counts. A text such as 'true' leaves the agreement unsigned and the
  // button active.
  return { info, signed: params.signed === true };
}

/** Finds nothing when a link has named no agreement. */
async function findAgreement(agreementId: string | undefined): Promise<Agreement | undefined> {
  if (!agreementId) return undefined;
  const agreement = await resolveAgreementById(agreementId);
  // Throwing makes this a failed load, which offers a retry. Returning undefined would show the
  // empty page, as if no agreement had been named.
  if (!agreement) throw new Error(`Agreement ${agreementId} can't be opened`);
  return agreement;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.white },
});
