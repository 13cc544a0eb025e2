/*
 * Builds a form whose method is `dialog`, so either button closes it and leaves its value as the
 * result.
 */
import dayjs from 'dayjs';
import { confirmInDialog } from './confirmInDialog';
import type { DateChoice } from './datePicker';

const toText = (date: Date) => dayjs(date).format('YYYY-MM-DD');

/** A dialog around the browser's own date field. */
export async function pickDate(choice: DateChoice): Promise<Date | null> {
  const dialog = document.createElement('dialog');
  const form = document.createElement('form');
  const field = document.createElement('input');
  form.method = 'dialog';
  dialog.style.cssText = 'margin: auto; padding: 24px; border-radius: 8px';
  form.style.cssText = 'display: grid; gap: 24px; font: 16px sans-serif';
  Object.assign(field, {
    type: 'date',
    required: true,
    min: toText(choice.earliest),
    max: toText(choice.latest),
    value: toText(choice.start),
  });

  const cancel = makeButton(choice.cancelLabel, 'cancel');
  // The field is required, so when it is empty, validation would otherwise keep this button from
  // closing the dialog.
  cancel.formNoValidate = true;
  form.append(field, makeButton(choice.confirmLabel, 'confirm'), cancel);
  dialog.append(form);
  // Day.js reads a bare date as local midnight; `new Date` would take it as UTC and could land on
  // the day before.
  return (await confirmInDialog(dialog)) ? dayjs(field.value).toDate() : null;
}

function makeButton(label: string, value: string) {
  return Object.assign(document.createElement('button'), { textContent: label, value });
}
