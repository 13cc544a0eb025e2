import { jumioFlow } from '../flow/applicationFlows';
import { ForChosenCards } from '../flow/ForChosenCards';
import { StepForm } from '../flow/StepForm';
import { useQueryJumioInfo } from '../flow/useQueryApplication';
import { componentData } from './componentData';

/** An application after the vendor's check, which asks for what the passport didn't tell. */
export function ApplyCardJumio() {
  const query = useQueryJumioInfo();
  return (
    <ForChosenCards method={jumioFlow.applicationType}>
      <StepForm flow={jumioFlow} steps={componentData} chain="Jumio" query={query} />
    </ForChosenCards>
  );
}
