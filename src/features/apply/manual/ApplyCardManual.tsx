/*
 * Runs the application by hand as a chain of steps. The query for the record is given withStatus
 * to settle the residential status, and StepForm gets that query along with the steps of
 * componentData, all inside ForChosenCards.
 */
import { useEffect } from 'react';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { appStore } from '@/engine/store/appStore';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import { appliedCardNames } from '@/tracking/applicationParams';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import { manualFlow } from '../flow/applicationFlows';
import { ForChosenCards } from '../flow/ForChosenCards';
import { StepForm } from '../flow/StepForm';
import { useQueryManualInfo } from '../flow/useQueryApplication';
import { componentData } from './componentData';

/** An application that is filled in by hand, from the first field on. */
export function ApplyCardManual() {
  const query = useQueryManualInfo(withStatus);

  // The empty dependency list reports this once per mount, with the card names of that moment.
  useEffect(() => {
    trackCardApplication('manualAuthComplete', {
      apply_method: 'manual',
      result: 'success',
      card_name: appliedCardNames(),
    });
  }, []);

  return (
    <ForChosenCards method={manualFlow.applicationType}>
      <StepForm flow={manualFlow} steps={componentData} chain="Manual" query={query} />
    </ForChosenCards>
  );
}

/** Locals apply by hand only where that is open to them. */
function withStatus(info: ApplicationRecord): ApplicationRecord {
  // Read as a number, "1" opens the way, while "0" or a missing value closes it.
  const isOpenToLocals = Boolean(Number(appConfigCache.get().openManualST));
  const usual = appStore.getState().localization.lang === 'zh' ? 'A' : 'C';
  // When closed, even a recorded "C" becomes "A". When open, a recorded status stands, and only an
  // empty one gives way to the usual.
  const residentialStatus = isOpenToLocals ? info.residentialStatus || usual : 'A';
  return { ...info, residentialStatus };
}
