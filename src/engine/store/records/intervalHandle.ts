/**
 * What `setInterval` returns: it names a timer only in the run that started it. On the phone and in
 * a browser it is a number; the tools' Node.js has an object of its own.
 */
export type IntervalHandle = number | ReturnType<typeof setInterval>;
