import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

/** Whether `HomeLinkWeChat` is open on a tab. Leaving the tab closes it. */
export function useHelpDialog() {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  useFocusEffect(useCallback(() => () => setOpen(false), []));
  return { isOpen, close, open: () => setOpen(true) };
}
