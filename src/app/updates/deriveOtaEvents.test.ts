/*
 * Feeds pairs of states to deriveOtaEvents and compares the events as short strings. The table
 * covers the baseline, several changes in one step, a missing id, and errors that appear, stay or
 * clear.
 */
import type { UpdateState } from '@/platform/updates';
import { deriveOtaEvents } from './deriveOtaEvents';

const idle: UpdateState = {
  isUpdateAvailable: false,
  isUpdatePending: false,
  checkError: null,
  downloadError: null,
  updateId: null,
};
const downloaded = { ...idle, isUpdateAvailable: true, isUpdatePending: true, updateId: 'u1' };
/**
 * The two messages differ, so a mix-up of the check and download phases would show.
 */
const failing = { ...idle, checkError: 'offline', downloadError: 'full' };

it.each([
  { what: 'the first state', from: undefined, to: downloaded, events: [] },
  {
    what: 'an update found and downloaded at once',
    from: idle,
    to: downloaded,
    events: ['ota_update_available u1', 'ota_update_downloaded u1'],
  },
  {
    what: 'an update without an id',
    from: idle,
    to: { ...idle, isUpdateAvailable: true },
    events: ['ota_update_available unknown'],
  },
  {
    what: 'both errors',
    from: idle,
    to: failing,
    events: ['ota_update_error check offline', 'ota_update_error download full'],
  },
  { what: 'errors that stay', from: failing, to: { ...failing }, events: [] },
  { what: 'errors that clear', from: failing, to: idle, events: [] },
])('$what', ({ from, to, events }) => {
  const derived = deriveOtaEvents(from, to);
  // Joins the name with the parameter values in the order they were written, as in
  // "ota_update_error check offline".
  expect(derived.map(({ name, params }) => [name, ...Object.values(params)].join(' '))).toEqual(
    events,
  );
});
