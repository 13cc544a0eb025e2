import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

export type DateChoice = {
  /** Where the dialog opens. */
  start: Date;
  earliest: Date;
  latest: Date;
  confirmLabel: string;
  cancelLabel: string;
};

/**
 * The dialog and the engine disagree about offsets of years long past, by half an hour in Singapore.
 * At noon that leaves the day alone.
 */
function atNoon(date: Date): Date {
  return new Date(date.getFullYear(), date.getMonth(), date.getDate(), 12);
}

/** Lets the user choose a day in the system's dialog; null when it was cancelled. */
export function pickDate(choice: DateChoice): Promise<Date | null> {
  return new Promise((resolve, reject) => {
    DateTimePickerAndroid.open({
      mode: 'date',
      value: atNoon(choice.start),
      minimumDate: atNoon(choice.earliest),
      maximumDate: atNoon(choice.latest),
      positiveButton: { label: choice.confirmLabel },
      negativeButton: { label: choice.cancelLabel },
      onValueChange: (_, date) => resolve(date),
      onDismiss: () => resolve(null),
      onError: reject,
    });
  });
}
