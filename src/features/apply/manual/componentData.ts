import type { ApplicationSteps } from '../flow/applicationSteps';
import { ManualAddressInfo } from './ManualAddressInfo';
import { ManualCardPersonal } from './ManualCardPersonal';
import { ManualDeclaration } from './ManualDeclaration';
import { ManualOtherInfo } from './ManualOtherInfo';
import { ManualPersonInfo } from './ManualPersonInfo';
import { ManualUpload } from './ManualUpload';

/** What is filled in by hand, in the order of the steps. */
export const componentData: ApplicationSteps = [
  {
    name: 'ManualPersonInfo',
    title: 'apply_form_declaration_particulars',
    stage: 1,
    formStep: 'personal_info',
    needs: 'latestApplication',
    component: ManualPersonInfo,
  },
  {
    name: 'ManualAddressInfo',
    title: 'apply_upgrade_address_information',
    stage: 2,
    formStep: 'address_info',
    component: ManualAddressInfo,
  },
  {
    name: 'ManualOtherInfo',
    title: 'apply_form_other_info',
    stage: 3,
    formStep: 'other_info',
    component: ManualOtherInfo,
  },
  {
    name: 'ManualUpload',
    title: 'apply_form_other_info',
    stage: 3,
    needs: 'documents',
    component: ManualUpload,
  },
  {
    name: 'ManualCardPersonal',
    title: 'apply_form_card_personalization',
    stage: 4,
    formStep: 'card_personalization',
    component: ManualCardPersonal,
  },
  {
    name: 'ManualDeclaration',
    title: 'apply_form_declaration',
    needs: 'wholeRecord',
    component: ManualDeclaration,
  },
];
