/*
 * Lets the customer choose a document, has the data checked by the server and hands accepted data
 * on to the pad, which needs it for the new password. Choice and form share one route and are told
 * apart by idType, which is why Back is handled here. Refusals are counted across both, so
 * choosing the other document does not win new attempts.
 */
import { useState } from 'react';
import { FormPage } from '@/forms/form/FormPage';
import { useHeaderBack, useLatest, useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { Text, useDialog } from '@/kit';
import { RowCard } from '@/kit/display/RowCard';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { isRefusal } from '@/services/requests/errorPolicy';
import { checkIdentity, type IdentityProof } from '../api';
import { IdentityForm, type IdType, idTypeTexts } from '../components/IdentityForm';
import { oneWayDialog } from '../oneWayDialog';

const ATTEMPTS = 3;

/** Proves by the identity document who the customer is, ahead of a new payment password. */
export function PwdIDRetrieval({ navigation, route }: RouteScreenProps<'PwdIDRetrieval'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { showDialog } = useDialog();
  const [idType, setIdType] = useState<IdType>();
  const [failures, setFailures] = useState(0);
  // After an await, check still sees the idType of the render it came from; the getter tells the
  // current one.
  const getIdType = useLatest(idType);
  const source = route.params?.source;

  // From the form Back leads to the choice of documents, and from there out of the screen.
  useHeaderBack(() => {
    if (idType) setIdType(undefined);
    else navigation.goBack();
  });

  const countFailure = () => {
    // With 3 attempts, the first two refusals raise the count to 1 and 2. At the third, 2 + 1 is
    // no longer below 3 and the dialog follows.
    if (failures + 1 < ATTEMPTS) {
      setFailures(failures + 1);
      return;
    }
    const openPwdForget = () => navigation.popTo('PwdForget', { source });
    showDialog(oneWayDialog({ content: t('pwd_try_times1') }, openPwdForget));
  };

  /** The customer may have gone back in the meantime, and then wants none of this. */
  const isWanted = () => navigation.isFocused();

  const check = async (proof: IdentityProof) => {
    try {
      await checkIdentity(post, proof);
    } catch (failure) {
      // A lost connection or a timeout says nothing about the data and costs no attempt.
      if (isWanted() && isRefusal(failure)) countFailure();
      // Thrown on after counting: if it were swallowed, the code below would open the pad as
      // though the data had been accepted.
      throw failure;
    }
    // Focus shows that the screen was not left, the type that the form was not. The pad opens only
    // if both hold.
    if (isWanted() && getIdType()) {
      navigation.navigate('PwdVerify', { type: 'idModify', extraObj: proof, source });
    }
  };
  const { isBusy, submit } = useSubmit(check);

  return (
    <FormPage>
      <Text variant="body-md" color="text-sec">
        {t('pwd_id_name_sel')}
      </Text>
      {idType ? (
        <IdentityForm idType={idType} isBusy={isBusy} onSubmit={submit} />
      ) : (
        <RowCard
          rows={(['I', 'P'] as const).map((type) => ({
            label: t(idTypeTexts[type]),
            onPress: () => setIdType(type),
          }))}
        />
      )}
    </FormPage>
  );
}
