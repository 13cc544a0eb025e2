/*
 * Runs a form of three steps inside one screen: the customer's information, a detour to edit it,
 * and the personalization of the card. The current step is local state, and the title, the tracked
 * view, the way back and the rendered part all follow from it. The first two steps move on through
 * handlers passed to them; the last gets none, since it ends the form itself.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useScene } from '@/engine/navigation/secondTap';
import { appStore } from '@/engine/store/appStore';
import { useHeaderBack, useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { Container } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { APPLY_METHOD_BY_TYPE, appliedCardNames } from '@/tracking/applicationParams';
import { type FormStep, trackFormStepView } from '@/tracking/trackFormStep';
import { ForChosenCards } from '../flow/ForChosenCards';
import { ECMCardPersonal } from './ECMCardPersonal';
import { ECMPersonInfo } from './ECMPersonInfo';
import { ECMPersonInfoEdit } from './ECMPersonInfoEdit';

type StepName = 'ECMPersonInfo' | 'ECMPersonInfoEdit' | 'ECMCardPersonal';

/**
 * Editing has no formStep, so showing it isn't tracked.
 */
const steps: Readonly<Record<StepName, { title: MessageKey; formStep?: FormStep }>> = {
  ECMPersonInfo: { title: 'ecm_your_information', formStep: 'personal_info' },
  ECMPersonInfoEdit: { title: 'ecm_edit_details' },
  ECMCardPersonal: { title: 'ecm_card_personalization', formStep: 'card_personalization' },
};

/** The short form of customers who hold cards already: the issuer knows the rest. */
export function ApplyCardECM({ navigation }: RouteScreenProps<'ApplyCardECM'>) {
  const { t } = useLocalization();
  const [step, setStep] = useState<StepName>('ECMPersonInfo');
  useScene(step);
  /** A save that is answered after the applicant went to another step moves nobody. */
  const follow = (from: StepName, to: StepName) => () =>
    setStep((present) => (present === from ? to : present));
  // Back leads from both later steps to the first one, and leaves the screen only from there.
  useHeaderBack(() => {
    if (step === 'ECMPersonInfo') navigation.goBack();
    else setStep('ECMPersonInfo');
  });

  useEffect(() => {
    navigation.setOptions({ title: t(steps[step].title), animation: 'fade' });
  }, [navigation, step, t]);

  // The store is read without subscribing, so a change of cards alone reports nothing. Coming back
  // to a step reports its view again.
  useEffect(() => {
    const { formStep } = steps[step];
    const method = APPLY_METHOD_BY_TYPE[appStore.getState().cardApply.applicationType];
    if (formStep) trackFormStepView(formStep, method, appliedCardNames());
  }, [step]);

  // The key gives each step a new container, so the scroll position of the step before isn't
  // carried over.
  return (
    <ForChosenCards>
      <Container key={step} scroll="keyboard" contentContainerStyle={styles.page}>
        {step === 'ECMPersonInfo' && (
          <ECMPersonInfo
            handlerEdit={() => setStep('ECMPersonInfoEdit')}
            handlerNext={follow('ECMPersonInfo', 'ECMCardPersonal')}
          />
        )}
        {step === 'ECMPersonInfoEdit' && (
          <ECMPersonInfoEdit handlerNext={follow('ECMPersonInfoEdit', 'ECMPersonInfo')} />
        )}
        {step === 'ECMCardPersonal' && <ECMCardPersonal />}
      </Container>
    </ForChosenCards>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 16, paddingBottom: 24 } });
