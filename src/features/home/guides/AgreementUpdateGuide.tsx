import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { getAgreementUpdateInfo, hasAgreedInSession } from '@/engine/agreements/agreementUpdate';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { AgreementUpdateDialog, SCENE } from './AgreementUpdateDialog';

type AgreementUpdateGuideProps = { open: boolean; advance: () => void };

/**
 * The customer may agree in the dialog or on the page with the full text. Whoever comes back from
 * there without having agreed finds the dialog again.
 */
export function AgreementUpdateGuide({ open, advance }: AgreementUpdateGuideProps) {
  const [info] = useState(getAgreementUpdateInfo);
  const [isReading, setReading] = useState(false);
  const isFocused = useIsFocused();

  const comeBack = useEffectEvent(() => {
    if (hasAgreedInSession()) advance();
    else setReading(false);
  });
  useEffect(() => {
    if (isFocused) comeBack();
  }, [isFocused]);

  if (!info) return null;
  const openPolicyPage = () => {
    setReading(true);
    routeNavigate('AgreementDetail', { ...info, signed: false, scene: SCENE });
  };
  return (
    <AgreementUpdateDialog
      isOpen={open && !isReading}
      info={info}
      onClose={advance}
      onAgreed={advance}
      onViewFull={openPolicyPage}
    />
  );
}
