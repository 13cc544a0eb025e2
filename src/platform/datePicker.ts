import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

export type DateChoice = {
  /** Where the dialog opens. */
  start: Date;
  earliest: Date;
  latest: Date;
  confirmLabel: string;
  cancelLabel: string;
};

/** Lets the user choose a day in the system's dialog; null when it was cancelled. */
export function pickDate(choice: DateChoice): Promise<Date | null> {
  return new Promise((resolve, reject) => {
    DateTimePickerAndroid.open({
      mode: 'date',
      value: choice.start,
      minimumDate: choice.earliest,
      maximumDate: choice.latest,
      positiveButton: { label: choice.confirmLabel },
      negativeButton: { label: choice.cancelLabel },
      onValueChange: (_, date) => resolve(date),
      onDismiss: () => resolve(null),
      onError: reject,
    });
  });
}
