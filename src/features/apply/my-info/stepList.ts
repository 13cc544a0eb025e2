/*
 * Builds the ordered list of six steps, pairing each title and event name with the component that
 * draws it. The kind of card changes nothing but the title of step 5; the components decide the
 * rest for themselves. Step 4 is marked as off the way, and steps 4 and 6 carry no event name. A
 * second list offers steps to jump to.
 */
import type { ComponentType } from 'react';
import type { FormStepEntry, FormSteps } from '../flow/useFormSteps';
import type { ApplyStepRegistration } from '../offers/applyStepJump';
import { CardStep } from './steps/CardStep';
import { DeclarationStep } from './steps/DeclarationStep';
import { IncomeStep } from './steps/IncomeStep';
import { ParticularsStep } from './steps/ParticularsStep';
import { PassportStep } from './steps/PassportStep';
import { ResidenceStep } from './steps/ResidenceStep';
import type { StepProps } from './steps/StepProps';

/** What is asked of somebody whom the national register knows. Links name a step by its number. */
export const myInfoSteps = (
  isPartnerCard: boolean,
): FormSteps<FormStepEntry & { component: ComponentType<StepProps> }> => [
  {
    name: '1',
    title: 'apply_form_basic_info',
    formStep: 'personal_info',
    component: ParticularsStep,
  },
  {
    name: '2',
    title: 'apply_form_residence_info',
    formStep: 'address_info',
    component: ResidenceStep,
  },
  { name: '3', title: 'apply_form_income', formStep: 'other_info', component: IncomeStep },
  {
    name: '4',
    title: 'apply_upgrade_uploading_documents',
    offTheWay: 'always',
    component: PassportStep,
  },
  {
    name: '5',
    title: isPartnerCard ? 'apply_form_credit_limit_title' : 'apply_form_card_personalization',
    formStep: 'card_personalization',
    component: CardStep,
  },
  { name: '6', title: 'apply_form_declaration', component: DeclarationStep },
];

/**
 * The keys repeat the names above and have to change along with them. Step 4 has no entry here.
 */
export const myInfoJumps: ApplyStepRegistration['steps'] = [
  { key: '1', label: '1 · personal info' },
  { key: '2', label: '2 · address info' },
  { key: '3', label: '3 · other info' },
  { key: '5', label: '5 · card personalization' },
  { key: '6', label: '6 · declaration + submission' },
];
