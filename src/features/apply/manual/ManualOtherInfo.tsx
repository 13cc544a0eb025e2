/*
 * Shows the shared step for other information, bound to the manual flow.
 */
import { manualFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';
import { OtherInfoStep } from '../occupation/OtherInfoStep';

export const ManualOtherInfo = (props: StepProps) => <OtherInfoStep {...props} flow={manualFlow} />;
