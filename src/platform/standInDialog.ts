import { confirmInDialog } from './confirmInDialog';
import { getSystemLocale } from './systemLocale';

/** Texts of a dialog that stands in for a part of the phone in the sandbox build. */
export type StandInDialogTexts = {
  title: string;
  subtitle?: string;
  confirmText: string;
  cancelText?: string;
};

/** Parts of the phone speak its language, not the one chosen in the application. */
export const phoneText = (english: string, chinese: string): string =>
  getSystemLocale().startsWith('zh') ? chinese : english;

/** Resolves with whether the user confirmed. */
export function showStandInDialog(texts: StandInDialogTexts): Promise<boolean> {
  const dialog = document.createElement('dialog');
  dialog.setAttribute('aria-label', texts.title);
  dialog.style.cssText =
    'border:0;border-radius:16px;padding:24px;max-width:320px;font:14px/1.5 sans-serif';

  const title = document.createElement('strong');
  title.textContent = texts.title;
  const subtitle = document.createElement('p');
  subtitle.textContent = texts.subtitle ?? '';
  const buttons = document.createElement('form');
  buttons.method = 'dialog';
  buttons.style.cssText = 'display:flex;gap:12px;justify-content:flex-end;margin-top:20px';
  buttons.append(
    closingButton(texts.cancelText ?? phoneText('Cancel', '取消'), 'cancel'),
    closingButton(texts.confirmText, 'confirm'),
  );

  dialog.append(title, subtitle, buttons);
  return confirmInDialog(dialog);
}

function closingButton(text: string, value: string): HTMLButtonElement {
  const button = document.createElement('button');
  button.textContent = text;
  button.value = value;
  button.style.cssText = 'padding:8px 16px';
  return button;
}
