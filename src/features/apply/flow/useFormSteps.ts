import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useScene } from '@/engine/navigation/secondTap';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useHeaderBack, useLatest, useLocalization, useStaysOpen } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import type { FormStep } from '@/tracking/trackFormStep';
import {
  type ApplyStepRegistration,
  clearApplyStepJump,
  registerApplyStepJump,
} from '../offers/applyStepJump';
import { isLiteApplication } from './mainProduct';

export type FormStepEntry = {
  name: string;
  title: MessageKey;
  /** What events call the step; some aren't reported. */
  formStep?: FormStep;
  /** Back and on pass it by. It can still be opened by its name. */
  offTheWay?: 'forLite' | 'always';
};

/** The way through a form. Its last step is the summary. */
export type FormSteps<Step> = readonly [Step, ...Step[]];

type FormWay<Step> = {
  steps: FormSteps<Step>;
  /** Where the form begins, if not with its first step. */
  begin?: string;
  /** The way back from the first step. */
  leave: () => void;
  onMove?: () => void;
  chain: ApplyStepRegistration['chain'];
  /** What testers may jump to, if not to every step by its name. */
  jumps?: ApplyStepRegistration['steps'];
};

/**
 * Leads through a form that shows one step at a time in one screen. Back and on follow the table of
 * steps; a step that was opened from the summary leads back there, either way.
 */
export function useFormSteps<Step extends FormStepEntry>({
  steps,
  begin,
  leave,
  onMove,
  chain,
  jumps = steps.map(({ name }) => ({ key: name, label: name })),
}: FormWay<Step>) {
  const { t } = useLocalization();
  const navigation = useNavigation();
  const isOpen = useStaysOpen();
  const isLite = useAppSelector(({ cardApply }) => isLiteApplication(cardApply.appliedRovuv));
  const [currentKey, setCurrentKey] = useState(begin);
  /** The step was opened from the summary. */
  const [isEdit, setIsEdit] = useState(false);
  const step = steps.find(({ name }) => name === currentKey) ?? steps[0];
  const summary = steps.at(-1)?.name;
  useScene(step.name);

  const show = (name: string) => {
    if (name === step.name || !steps.some((each) => each.name === name)) return;
    setCurrentKey(name);
    onMove?.();
  };
  const follow = (direction: 'before' | 'after') => {
    const isChange = isEdit && step.name !== summary;
    const next = isChange ? summary : neighbourOf(steps, step.name, direction, isLite);
    setIsEdit(false);
    if (next) show(next);
    else if (direction === 'before') leave();
  };
  const getLatest = useLatest({ step, show, follow });
  const goBack = () => getLatest().follow('before');
  useHeaderBack(goBack);

  const title = t(step.title);
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);
  useStepJumps({
    chain,
    steps: jumps,
    currentKey: step.name,
    jump: (key) => getLatest().show(key),
  });

  return {
    step,
    isEdit,
    show,
    /** Opens a step to be changed, from the summary. */
    editStep: (name: string) => {
      setIsEdit(true);
      show(name);
    },
    goBack,
    /** The step is saved. An answer that comes after the applicant went elsewhere moves nobody. */
    goOn: () => {
      const latest = getLatest();
      if (isOpen() && latest.step.name === step.name) latest.follow('after');
    },
  };
}

/** The step before or after another one; nothing at either end. */
function neighbourOf(
  steps: readonly FormStepEntry[],
  name: string,
  direction: 'before' | 'after',
  isLite: boolean,
): string | undefined {
  const position = steps.findIndex((step) => step.name === name);
  const others =
    direction === 'after' ? steps.slice(position + 1) : steps.slice(0, position).reverse();
  const isOnTheWay = ({ offTheWay }: FormStepEntry) =>
    !offTheWay || (offTheWay === 'forLite' && !isLite);
  return others.find(isOnTheWay)?.name;
}

/** Lets testers see another step. */
function useStepJumps(flow: ApplyStepRegistration): void {
  const isFocused = useIsFocused();
  const getFlow = useLatest(flow);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the form in front registers last.
  useEffect(() => {
    registerApplyStepJump(getFlow());
    return () => clearApplyStepJump(flow.chain);
  }, [flow.chain, flow.currentKey, isFocused, getFlow]);
}
