/*
 * Helps journeys through the income page and the submission of a card application. `fillIncome`
 * works on the screens alone, while `submit` also watches the sandbox's records to learn when the
 * application has arrived.
 */
import { savedApplicationsOf } from '../sandbox/areas/application-forms/records';
import { applicationsOf } from '../sandbox/areas/applications/records';
import type { Customer } from '../sandbox/world/Customer';
import type { Phone } from './Phone';

/**
 * Opens the first field that shows the text and takes the last match for the option, since the
 * sheet's entry may follow the same words on the page.
 */
async function pick(phone: Phone, field: string, option: string): Promise<void> {
  await phone.page.getByText(field, { exact: true }).filter({ visible: true }).first().click();
  await phone.page.getByText(option, { exact: true }).filter({ visible: true }).last().click();
}

export async function fillIncome(phone: Phone): Promise<void> {
  await phone.seeText('Assessable Income');
  await pick(phone, 'Please select Industry', 'Construction');
  await pick(phone, 'Please select Job Title', 'BUSINESS & ADMIN PROFESSIONAL');
  await pick(phone, 'Please select Job Seniority', 'Manager');
  await pick(phone, 'Please select Purpose of Account', 'Travel');
  await pick(phone, 'Please select Country of Funding Source', 'Singapore');
  // Both fields say just "Please select". Once the first holds 'Salary', the next one is the first
  // match; the button counts the single pick.
  for (const source of ['Salary', 'Employment']) {
    await pick(phone, 'Please select', source);
    await phone.tapButton('Confirm (1)');
  }
  await phone.tapButton('Next');
}

/** Ticks the box itself: the statement beside it holds links. */
const tick = ({ page }: Phone, statement: RegExp) =>
  page.getByRole('checkbox', { name: statement }).click({ position: { x: 10, y: 10 } });

/** Hands the application in, and gives what the server has of it then. */
export async function submit(phone: Phone, customer: Customer): Promise<Record<string, unknown>> {
  // Read before the tap, so that the wait below has a number to look for among the applications
  // handed in.
  const [saved] = savedApplicationsOf(customer);
  await tick(phone, /I authorise Velk/);
  await tick(phone, /NOT a US tax resident/);
  await phone.tapButton('Submit');
  await phone.waitForServer(
    () => applicationsOf(customer)[0]?.number === saved?.number,
    'The application was not handed in.',
  );
  return saved?.values ?? {};
}
