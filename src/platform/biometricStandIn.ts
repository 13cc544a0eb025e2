import { phoneText, showStandInDialog } from './standInDialog';

/** Texts of the dialog that stands in for the system's biometric prompt in the sandbox build. */
export type StandInPromptTexts = {
  title: string;
  subtitle?: string;
  negativeButtonText?: string;
};

/** Resolves with whether the user confirmed. */
export function showBiometricPrompt(texts: StandInPromptTexts): Promise<boolean> {
  const { title, subtitle, negativeButtonText } = texts;
  return showStandInDialog({
    title,
    subtitle,
    cancelText: negativeButtonText,
    confirmText: phoneText('Touch the sensor', '触摸传感器'),
  });
}
