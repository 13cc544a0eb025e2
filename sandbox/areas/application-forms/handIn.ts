import { isRecord } from '../../wire/openEnvelope';
import { timeOf } from '../../world/dates';
import type { SignedInCall } from '../Area';
import { applicationsOf, askForIdentity, type CardApplication } from '../applications/records';
import { findProduct } from '../catalogue/products';
import { findSavedApplication, type SavedApplication, savedApplicationsOf } from './records';
import { registeredPersonOf } from './registeredPersons';

/** The form that the national register fills in; its applicants are told only what they changed. */
const FROM_REGISTER = 2;

const BY_HAND = 3;

/** From here on it is an application whose state the customer can look up. */
export function handIn({ customer, fields, now }: SignedInCall): void {
  const wanted = fields.text('channelApplyNo');
  // Those with a checked passport hand in once more after they have chosen a spare card.
  if (applicationsOf(customer).some(({ number }) => number === wanted)) return;
  const saved = findSavedApplication(customer, wanted);
  const applications = savedApplicationsOf(customer);
  applications.splice(applications.indexOf(saved), 1);
  const { number, form, values } = saved;
  const application: CardApplication = {
    number,
    cards: chosenCards(saved),
    state: 1,
    createdAt: timeOf(now),
    supplements: [],
    applicant: form === FROM_REGISTER ? { ...registeredPersonOf(customer), ...values } : values,
  };
  // Documents may be left for later.
  if (form === BY_HAND && !showsIdentity(saved)) askForIdentity(application);
  applicationsOf(customer).unshift(application);
}

const showsIdentity = ({ values: { identityFiles, passportFiles } }: SavedApplication) =>
  [identityFiles, passportFiles].flat().some(Boolean);

function chosenCards({ values }: SavedApplication) {
  const products = Array.isArray(values.cardAndProductList) ? values.cardAndProductList : [];
  return products.filter(isRecord).map((chosen) => {
    const id = Number(chosen.productId);
    const { productCode, faces } = findProduct(({ productId }) => productId === id);
    const face = faces?.find(({ code }) => code === chosen.cardFaceCode);
    return { productCode, ...(face && { face: face.code }) };
  });
}
