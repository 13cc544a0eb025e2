/** Opens a dialog of the browser; resolves with whether its button of the value "confirm" closed it. */
export function confirmInDialog(dialog: HTMLDialogElement): Promise<boolean> {
  document.body.append(dialog);
  dialog.showModal();
  return new Promise((resolve) => {
    dialog.onclose = () => {
      dialog.remove();
      resolve(dialog.returnValue === 'confirm');
    };
  });
}
