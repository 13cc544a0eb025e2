import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { TextInput, View } from 'react-native';
import { changeScene } from '@/engine/navigation/secondTap';
import { RevealContext } from '@/kit/layout/RevealContext';
import { focusView } from '@/platform/focusView';

type Submission = {
  /** How often the form was submitted. */
  submitCount: number;
  /** All that was wrong with it. Each submission has its own. */
  errors: object;
};

/** The submissions whose first error has the focus. */
const focused = new WeakSet<object>();

/**
 * When a submission was refused, the first field in error comes into sight and takes the focus. First is
 * the one that stands above the others: effects run in that order, whenever the fields came.
 */
export function useErrorFocus({ submitCount, errors }: Submission, isInvalid: boolean) {
  const control = useRef<View | TextInput>(null);
  const reveal = use(RevealContext);
  const [earlierCount] = useState(submitCount);

  const takeFocus = useEffectEvent(() => {
    const isNew = submitCount > earlierCount && !focused.has(errors);
    if (!isNew || !isInvalid || !control.current) return;
    focused.add(errors);
    changeScene();
    reveal(control.current);
    focusView(control.current);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it says when
  useEffect(() => takeFocus(), [submitCount]);

  return (view: View | TextInput | null) => {
    control.current = view;
  };
}
