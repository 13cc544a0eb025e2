/*
 * The address step of the Jumio flow: the shared address form, with the save functions of that
 * flow spread in as props.
 */
import { AddressForm } from '@/features/application-documents/offers/AddressForm';
import type { StepProps } from '../flow/applicationSteps';
import { useSaveJumioInfo } from '../flow/useSaveApplication';

export function JumioAddressInfo({ queryInfo, saveOkFun, isEdit }: StepProps) {
  return (
    <AddressForm
      {...useSaveJumioInfo()}
      queryInfo={queryInfo}
      saveOkFun={saveOkFun}
      isEdit={isEdit}
    />
  );
}
