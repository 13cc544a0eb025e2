import { defineTracker } from './defineTracker';

/** What customers do with a card's benefits. */
export const trackCardManagement = defineTracker('card_management', {
  benefitsEntryClick: { module: 'benefits', event: 'entry_click' },
  benefitsEntryView: { module: 'benefits', event: 'entry_view' },
});
