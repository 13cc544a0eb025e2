import { useCallback, useState } from 'react';

/** The open state that a trigger and its sheet share. */
export function useDisclose(initial = false) {
  const [isOpen, onOpenChange] = useState(initial);

  // Callers list these among the dependencies of their effects, so they stay the same.
  const onOpen = useCallback(() => onOpenChange(true), []);
  const onClose = useCallback(() => onOpenChange(false), []);
  const onToggle = useCallback(() => onOpenChange((wasOpen) => !wasOpen), []);

  return { isOpen, onOpen, onClose, onToggle, onOpenChange };
}
