import { useFocusEffect, useIsFocused, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type ApplyStepRegistration,
  clearApplyStepJump,
  registerApplyStepJump,
} from '@/engine/inspector/applyStepJump';
import { useHeaderBack, useLatest, useLoad, useLocalization } from '@/hooks';
import { Container, Steps } from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { onSystemBack } from '@/platform/systemBack';
import { appliedCardNames } from '@/tracking/applicationParams';
import { trackFormStepView } from '@/tracking/trackFormStep';
import type { ApplicationFlow } from './applicationFlows';
import { type FormSteps, neighbourOf } from './formSteps';
import { HelpInfo } from './HelpInfo';
import type { useQueryManualInfo } from './useQueryApplication';

const FIELD_DISTANCE = 160;

type StepFormProps = {
  flow: ApplicationFlow;
  steps: FormSteps;
  chain: ApplyStepRegistration['chain'];
  query: ReturnType<typeof useQueryManualInfo>;
};

/**
 * A form of several steps in one screen. Back and on lead through them; a step that was opened from
 * the summary leads back there, either way.
 */
export function StepForm({ flow, steps, chain, query }: StepFormProps) {
  const navigation = useNavigation();
  const { t } = useLocalization();
  const [currentKey, setCurrentKey] = useState(steps[0].name);
  const [isEdit, setIsEdit] = useState(false);
  const step = steps.find(({ name }) => name === currentKey) ?? steps[0];
  const summary = steps.at(-1)?.name ?? step.name;
  const load = useLoad(() => query.getData(step.needs), { on: 'mount', key: currentKey });
  const { isHundred } = query.queryInfoOf({});
  const isFocused = useIsFocused();

  const show = (name: string, isToBeEdited = false) => {
    setIsEdit(isToBeEdited);
    setCurrentKey(name);
  };
  const follow = (direction: 'before' | 'after') => {
    const isChange = isEdit && currentKey !== summary;
    const next = isChange ? summary : neighbourOf(steps, currentKey, direction, isHundred);
    if (next) show(next);
    else if (direction === 'before') navigation.goBack();
  };
  const getLatest = useLatest({ currentKey, follow });
  const goBack = useEffectEvent(() => follow('before'));
  useHeaderBack(() => goBack());
  useFocusEffect(
    useCallback(
      () =>
        onSystemBack(() => {
          goBack();
          return true;
        }),
      [],
    ),
  );

  useEffect(() => {
    navigation.setOptions({
      title: t(step.title),
      gestureEnabled: false,
      animation: 'fade',
      headerRight: () => <HelpInfo />,
    });
  }, [navigation, step, t]);

  useEffect(() => {
    if (step.formStep) trackFormStepView(step.formStep, flow.method, appliedCardNames());
  }, [step, flow]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the form in front registers last.
  useEffect(() => {
    registerApplyStepJump({
      chain,
      steps: steps.map(({ name }) => ({ key: name, label: name })),
      currentKey,
      jump: setCurrentKey,
    });
    return () => clearApplyStepJump(chain);
  }, [chain, steps, currentKey, isFocused]);

  const Step = step.component;
  return (
    <Container
      key={currentKey}
      scroll="keyboard"
      scrollProps={{ bottomOffset: FIELD_DISTANCE }}
      contentContainerStyle={styles.page}
      header={step.stage ? <ProgressBar stage={step.stage} /> : undefined}
    >
      <LoadedPage load={load}>
        {(info) => (
          <Step
            queryInfo={query.queryInfoOf(info)}
            // A save that is answered after the applicant went elsewhere moves nobody.
            saveOkFun={() => {
              const latest = getLatest();
              if (latest.currentKey === currentKey) latest.follow('after');
            }}
            isEdit={isEdit}
            editStep={(name) => show(name, true)}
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
