/*
 * Shows the shared address form for the application by hand, with useSaveManualInfo spread into it
 * as its way to save.
 */
import { AddressForm } from '@/features/application-documents/offers/AddressForm';
import type { StepProps } from '../flow/applicationSteps';
import { useSaveManualInfo } from '../flow/useSaveApplication';

export function ManualAddressInfo({ queryInfo, saveOkFun, isEdit }: StepProps) {
  return (
    <AddressForm
      {...useSaveManualInfo()}
      queryInfo={queryInfo}
      saveOkFun={saveOkFun}
      isEdit={isEdit}
    />
  );
}
