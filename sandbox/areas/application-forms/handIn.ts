import { isRecord } from '../../wire/openEnvelope';
import type { SignedInCall } from '../Area';
import { applicationsOf } from '../applications/records';
import { findProduct } from '../catalogue/products';
import { findSavedApplication, savedApplicationsOf } from './records';

/** From here on it is an application whose state the customer can look up. */
export function handIn({ customer, fields, language, now }: SignedInCall): void {
  const saved = findSavedApplication(customer, fields.text('channelApplyNo'));
  const applications = savedApplicationsOf(customer);
  applications.splice(applications.indexOf(saved), 1);
  const products = Array.isArray(saved.values.cardAndProductList)
    ? saved.values.cardAndProductList.filter(isRecord)
    : [];
  applicationsOf(customer).unshift({
    number: saved.number,
    cards: products.map((chosen) => {
      const id = Number(chosen.productId);
      return findProduct(({ productId }) => productId === id).name[language];
    }),
    state: 1,
    createdAt: now.toISOString().slice(0, 19).replace('T', ' '),
    supplements: [],
  });
}
