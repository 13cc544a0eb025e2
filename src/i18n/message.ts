import type { Language } from '@/engine/store/slices/localizationSlice';

/** One text of the application in each of its languages. */
export type Message = Record<Language, string>;

export type Messages = Record<string, Message>;
