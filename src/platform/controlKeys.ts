/** Keyboards of a phone press every control as they press buttons. */
export function letKeysPressControls(): void {}
