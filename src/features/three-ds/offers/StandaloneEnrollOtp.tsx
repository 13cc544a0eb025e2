/*
 * Puts the code layer into an overlay window with a toast provider inside it, and fades it in over
 * 200 ms.
 */
import { ToastProvider } from '@/kit';
import { FadeLayer } from '@/kit/overlays/FadeLayer';
import { OverlayWindow } from '@/kit/overlays/OverlayWindow';
import { useOverlayShown } from '@/kit/overlays/useOverlayShown';
import { OtpLayer } from '../components/OtpLayer';
import type { EnrollOtpLayer } from '../enrollment/useCodeEnrollment';

const FADE_MS = 200;

/** The code layer of an enrolment in a window of its own. */
export function StandaloneEnrollOtp({ layer }: { layer: EnrollOtpLayer | null }) {
  const isShown = useOverlayShown(layer !== null);

  // Back runs the layer's own close. Once the layer is null there is neither content nor a back
  // action.
  return (
    <OverlayWindow isShown={isShown} exitMs={0} onBack={layer?.onClose}>
      <ToastProvider>
        <FadeLayer enterMs={FADE_MS}>{layer && <OtpLayer {...layer} />}</FadeLayer>
      </ToastProvider>
    </OverlayWindow>
  );
}
