import { trackRejections } from '@/platform/rejectionTracking';

/**
 * Imported by the bundle entry right after the logger: a promise that fails while nobody looks
 * leaves a line in the log.
 */
try {
  trackRejections({
    onUnhandled: (_id, reason) => console.error(`[unhandled-rejection] ${labelOf(reason)}`, reason),
    onHandled: (id) => console.info(`[unhandled-rejection] handled late (id ${id})`),
  });
} catch (failure) {
  console.warn('[unhandled-rejection] tracker unavailable', failure);
}

/** Errors carry a `message`, refusals of the server a `msg`. */
function labelOf(reason: unknown): string {
  try {
    const { message, msg } = Object(reason);
    return String(message ?? msg ?? reason);
  } catch {
    return '[unstringifiable rejection]';
  }
}
