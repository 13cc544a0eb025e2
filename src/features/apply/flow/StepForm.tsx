/*
 * Shows one step of an application form at a time and loads what that step needs from the server
 * before rendering it. `useFormSteps` holds the current step and moves on when a step reports that
 * it is saved; each move raises a counter that serves as the key of the load. The container is
 * keyed by the step's name, so another step starts with a fresh page instead of the scroll
 * position of the last one. The system's back button is led through the form as well.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoad, useLocalization } from '@/hooks';
import { Container, Steps } from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { onSystemBack } from '@/platform/systemBack';
import { appliedCardNames } from '@/tracking/applicationParams';
import { trackFormStepView } from '@/tracking/trackFormStep';
import type { ApplyStepRegistration } from '../offers/applyStepJump';
import type { ApplicationFlow } from './applicationFlows';
import type { ApplicationSteps } from './applicationSteps';
import { HelpInfo } from './HelpInfo';
import { useFormSteps } from './useFormSteps';
import type { useQueryManualInfo } from './useQueryApplication';

const FIELD_DISTANCE = 160;

type StepFormProps = {
  flow: ApplicationFlow;
  steps: ApplicationSteps;
  chain: ApplyStepRegistration['chain'];
  query: ReturnType<typeof useQueryManualInfo>;
};

/** The page of a form that fills in an application from its first field. */
export function StepForm({ flow, steps, chain, query }: StepFormProps) {
  const navigation = useNavigation();
  const [visit, countVisit] = useReducer((count: number) => count + 1, 0);
  const form = useFormSteps({ steps, chain, leave: navigation.goBack, onMove: countVisit });
  const { step } = form;
  // Something may have been corrected since the last visit to the same step.
  const load = useLoad(() => query.getData(step.needs), { key: visit });

  // The listener below is registered once per focus with a callback that never changes. Through
  // the effect event it still calls the `goBack` of the latest render, not that of the first step.
  const goBack = useEffectEvent(() => form.goBack());
  useFocusEffect(
    useCallback(
      () =>
        onSystemBack(() => {
          goBack();
          // Reports the press as handled; otherwise the navigator would pop the whole form as
          // well.
          return true;
        }),
      [],
    ),
  );
  useEffect(() => {
    // A swipe would take the whole screen away, whatever the step, so the gesture is off.
    navigation.setOptions({
      gestureEnabled: false,
      animation: 'fade',
      headerRight: () => <HelpInfo />,
    });
  }, [navigation]);
  useEffect(() => {
    // Reported once the step changes, not at every render; steps without a `formStep` are passed
    // over.
    if (step.formStep) trackFormStepView(step.formStep, flow.method, appliedCardNames());
  }, [step, flow]);

  const Step = step.component;
  return (
    <Container
      key={step.name}
      scroll="keyboard"
      scrollProps={{ bottomOffset: FIELD_DISTANCE }}
      contentContainerStyle={styles.page}
      header={step.stage ? <ProgressBar stage={step.stage} /> : undefined}
    >
      <LoadedPage load={load}>
        {(info) => (
          <Step
            queryInfo={query.queryInfoOf(info)}
            saveOkFun={form.goOn}
            isEdit={form.isEdit}
            editStep={form.editStep}
          />
        )}
      </LoadedPage>
    </Container>
  );
}

/** The stages of the form; some have several steps. */
function ProgressBar({ stage }: { stage: number }) {
  const { t } = useLocalization();
  return (
    <View style={styles.progress}>
      <Steps
        labels={[
          t('apply_upgrade_personal_info'),
          t('apply_upgrade_address_info'),
          t('apply_upgrade_other_info'),
          t('apply_form_card_personalization'),
        ]}
        current={stage}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingTop: 16, paddingBottom: 24 },
  progress: { paddingHorizontal: 4, paddingVertical: 12 },
});
