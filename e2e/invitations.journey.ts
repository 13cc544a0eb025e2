/*
 * Takes a customer from the home's invitation through the card's terms to a submitted application.
 * The terms open in a frame and link to a further page, and closing them has to lead back to the
 * invitation. The page shows the progress, while the sandbox's records confirm a single
 * application and the events noted on the invitation.
 */
import { applicationsOf } from '../sandbox/areas/applications/records';
import { invitationsOf } from '../sandbox/areas/invitations/records';
import { journey } from './journey';

journey(
  'A customer accepts the invitation to the Kestra card after reading its terms',
  async (phone) => {
    const mei = phone.customer('82345678');
    // Held from before sign-in, so that the events gathered on it during the journey can be read
    // at the end.
    const invitation = invitationsOf(mei).toKestra;
    await phone.signIn('82345678');
    // What the server answers last is asked last.
    const invited = phone.page.getByText('Your Kestra Card Is Ready');
    const policy = phone.page.getByRole('button', { name: 'I Agree' });
    // Either may show first, and both may stand there together, hence the first of the two:
    // waiting on a locator that matches twice would throw.
    await invited.or(policy).first().waitFor();
    if (await policy.isVisible()) await policy.click();
    await invited.waitFor();

    await phone.tapText('the Kestra Card Agreement');
    const pageAt = (path: string) => phone.page.frameLocator(`iframe[src*="${path}"]`);
    const terms = pageAt('/kestra-agreement');
    await terms.getByRole('link', { name: "Petrane's site" }).click();
    await pageAt('/petrane-stations').getByText('Petrane Stations').waitFor();
    // The frame must cover the invitation, not stand beside it.
    await phone.page.getByText('Your Kestra Card Is Ready').waitFor({ state: 'hidden' });
    await phone.tapButton('Back');
    await terms.getByRole('heading', { name: 'Kestra Card Agreement' }).waitFor();
    await phone.tapButton('Close');

    await phone.tapButton('Apply Now');
    await phone.seeText('Application Submitted Successfully');
    await phone.tapButton('Application Progress');
    await phone.seeText('Kestra Card');
    if (applicationsOf(mei).length !== 1) throw new Error('There is no application.');
    if (invitation?.events.join() !== 'EXPOSE') throw new Error('The events are not as they were.');
  },
  { meetsInvitations: true },
);
