import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import { useHeaderBack, useLocalization, useStaysOpen } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { Container } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { APPLY_METHOD_BY_TYPE, appliedCardNames } from '@/tracking/applicationParams';
import { type FormStep, trackFormStepView } from '@/tracking/trackFormStep';
import type { SavedStep } from '../api';
import { ForChosenCards } from '../flow/ForChosenCards';
import { keepApplicationNumber } from '../flow/keepApplicationNumber';
import { ECMCardPersonal } from './ECMCardPersonal';
import { ECMPersonInfo } from './ECMPersonInfo';
import { ECMPersonInfoEdit } from './ECMPersonInfoEdit';

type StepName = 'ECMPersonInfo' | 'ECMPersonInfoEdit' | 'ECMCardPersonal';

const steps: Readonly<Record<StepName, { title: MessageKey; formStep?: FormStep }>> = {
  ECMPersonInfo: { title: 'ecm_your_information', formStep: 'personal_info' },
  ECMPersonInfoEdit: { title: 'ecm_edit_details' },
  ECMCardPersonal: { title: 'ecm_card_personalization', formStep: 'card_personalization' },
};

/** The short form of customers who hold cards already: the issuer knows the rest. */
export function ApplyCardECM({ navigation }: RouteScreenProps<'ApplyCardECM'>) {
  const { t } = useLocalization();
  const [step, setStep] = useState<StepName>('ECMPersonInfo');
  const isOpen = useStaysOpen();
  /** The last save of the contact details, which Back doesn't call off. */
  const contactSave = useRef<Promise<void>>(undefined);
  const showProfile = () => setStep('ECMPersonInfo');
  const keepNumber = (saved: SavedStep) => {
    // Who has left may be applying for another card by now, whose number this isn't.
    if (isOpen() && saved.verdicts.length === 0) keepApplicationNumber(saved);
  };
  const follow = (from: StepName, to: StepName) => (saved: SavedStep) => {
    keepNumber(saved);
    // A save that is answered after the applicant went to another step moves nobody.
    setStep((present) => (present === from ? to : present));
  };
  useHeaderBack(() => {
    if (step === 'ECMPersonInfo') navigation.goBack();
    else showProfile();
  });

  useEffect(() => {
    navigation.setOptions({ title: t(steps[step].title), animation: 'fade' });
  }, [navigation, step, t]);

  useEffect(() => {
    const { formStep } = steps[step];
    const method = APPLY_METHOD_BY_TYPE[appStore.getState().cardApply.applicationType];
    if (formStep) trackFormStepView(formStep, method, appliedCardNames());
  }, [step]);

  return (
    <ForChosenCards>
      <Container key={step} scroll="keyboard" contentContainerStyle={styles.page}>
        {step === 'ECMPersonInfo' && (
          <ECMPersonInfo
            whenSettled={async () => contactSave.current}
            handlerEdit={() => setStep('ECMPersonInfoEdit')}
            handlerNext={follow('ECMPersonInfo', 'ECMCardPersonal')}
          />
        )}
        {step === 'ECMPersonInfoEdit' && (
          <ECMPersonInfoEdit
            onSave={(saving) => {
              // The profile is asked for with the number of the application that has the change.
              contactSave.current = saving.then(keepNumber, () => {});
            }}
            handlerNext={follow('ECMPersonInfoEdit', 'ECMPersonInfo')}
          />
        )}
        {step === 'ECMCardPersonal' && <ECMCardPersonal />}
      </Container>
    </ForChosenCards>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 16, paddingBottom: 24 } });
