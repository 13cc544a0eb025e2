/** Fingers leaf through pages without help. */
export function letMouseSwipe(): void {}
