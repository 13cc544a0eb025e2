/*
 * Lists the steps of the card application that is registered at the moment, and moves it to the
 * one that is pressed. With no application open it shows a hint instead.
 */
import { useSyncExternalStore } from 'react';
import {
  getApplyStepRegistration,
  subscribeApplyStep,
} from '@/features/apply/offers/applyStepJump';
import type { DebugToolProps } from '../centre/DebugTool';
import { PanelGroup } from '../panel/PanelGroup';
import { PanelHint } from '../panel/PanelHint';
import { PanelRow } from '../panel/PanelRow';

/** Shows another step of the card application that is open under the panel. */
export function ApplyStepSection({ onJump }: Pick<DebugToolProps, 'onJump'>) {
  // Subscribed, so the list follows the registration as it changes. The getter has to return the
  // same object until then, or React would render again and again.
  const flow = useSyncExternalStore(subscribeApplyStep, getApplyStepRegistration);

  if (!flow) {
    return (
      <PanelHint>
        No application flow open. Enter Singpass / Jumio / Manual first, then come back.
      </PanelHint>
    );
  }
  // The step changes first, and only then is the owner of the panel told.
  const jumpTo = (key: string) => {
    flow.jump(key);
    onJump();
  };
  return (
    <>
      <PanelHint>
        {`${flow.chain} chain. Jumping only changes the step — the in-flight application number and saved draft stay as they are.`}
      </PanelHint>
      <PanelGroup>
        {flow.steps.map(({ key, label }) => {
          // The current step is marked but can still be pressed.
          const isCurrent = key === flow.currentKey;
          return (
            <PanelRow
              key={key}
              label={label}
              active={isCurrent}
              value={isCurrent ? 'current' : undefined}
              onPress={() => jumpTo(key)}
            />
          );
        })}
      </PanelGroup>
    </>
  );
}
