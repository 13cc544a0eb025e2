import { customerRecords } from '../../world/records';
import { findProduct, type Product } from '../catalogue/products';
import { graceApplications } from './demoData';

/** 3 waits for a further identity check; the others are as the application words them. */
export type ApplicationState = 0 | 1 | 2 | 3 | 4 | 5 | 6;

/** What was applied for: a product of the catalogue, and the face that the card is to have. */
export type ChosenCard = {
  productCode: string;
  face?: string;
  /** To have in case that the others are refused. */
  isSpare?: true;
};

export const productOf = (chosen: ChosenCard): Product =>
  findProduct(({ productCode }) => productCode === chosen.productCode);

export type CardApplication = {
  number: string;
  cards: ChosenCard[];
  state: ApplicationState;
  createdAt: string;
  /** The checks asked for: 1 passport and face, 2 the passport's ID page. */
  supplements: { type: 1 | 2; caseNumber: string }[];
  /** What the applicant has told, under the names of the forms. */
  applicant?: Readonly<Record<string, unknown>>;
};

/** It waits until the applicant has shown who they are. */
export function askForIdentity(application: CardApplication): void {
  application.state = 3;
  application.supplements = [{ type: 1, caseNumber: `ID-${application.number}` }];
}

export const applicationsOf = customerRecords((): CardApplication[] => [], {
  grace: graceApplications,
});
