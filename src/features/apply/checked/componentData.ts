import type { ApplicationSteps } from '../flow/applicationSteps';
import { JumioAddressInfo } from './JumioAddressInfo';
import { JumioCardPersonal } from './JumioCardPersonal';
import { JumioDeclaration } from './JumioDeclaration';
import { JumioOtherInfo } from './JumioOtherInfo';
import { JumioPersonInfo } from './JumioPersonInfo';
import { JumioUpload } from './JumioUpload';

/** What follows the vendor's check, in the order of the steps. */
export const componentData: ApplicationSteps = [
  {
    name: 'JumioPersonInfo',
    title: 'apply_form_declaration_particulars',
    stage: 1,
    formStep: 'personal_info',
    needs: 'latestApplication',
    component: JumioPersonInfo,
  },
  {
    name: 'JumioAddressInfo',
    title: 'apply_upgrade_address_information',
    stage: 2,
    formStep: 'address_info',
    component: JumioAddressInfo,
  },
  {
    name: 'JumioOtherInfo',
    title: 'apply_form_other_info',
    stage: 3,
    formStep: 'other_info',
    component: JumioOtherInfo,
  },
  {
    name: 'JumioUpload',
    title: 'apply_form_other_info',
    stage: 3,
    needs: 'documents',
    offTheWay: 'forLite',
    component: JumioUpload,
  },
  {
    name: 'JumioCardPersonal',
    title: 'apply_form_card_personalization',
    stage: 4,
    formStep: 'card_personalization',
    component: JumioCardPersonal,
  },
  {
    name: 'JumioDeclaration',
    title: 'apply_form_declaration',
    needs: 'wholeRecord',
    component: JumioDeclaration,
  },
];
