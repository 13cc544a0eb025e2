/*
 * Binds the shared card step to the Jumio flow; flow follows the spread, so props can't replace
 * it.
 */
import { CardPersonalStep } from '../card/CardPersonalStep';
import { jumioFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';

export const JumioCardPersonal = (props: StepProps) => (
  <CardPersonalStep {...props} flow={jumioFlow} />
);
