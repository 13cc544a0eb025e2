/*
 * Shows the shared card step for the manual flow and tells its preview how the card looks. Product
 * 49 is both raised and dark in its text; a chosen light face darkens the text alone.
 */
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { buildSettings } from '@/platform/buildSettings';
import { CardPersonalStep } from '../card/CardPersonalStep';
import { manualFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';

/** A light card with its number at the foot. */
const isPirel = ({ productId }: ApplyCardProduct) => Number(productId) === 49;

export function ManualCardPersonal(props: StepProps) {
  // Without extra parameters the face is undefined, so the product number alone can then ask for
  // black text.
  const face = useAppSelector(({ cardApply }) => cardApply.applyExtraParms?.selCardFaceCode);
  const hasBlackText = (card: ApplyCardProduct) =>
    face === buildSettings.lightCardFace || isPirel(card);
  return (
    <CardPersonalStep
      {...props}
      flow={manualFlow}
      previewLook={{ hasBlackText, isRaised: isPirel }}
    />
  );
}
