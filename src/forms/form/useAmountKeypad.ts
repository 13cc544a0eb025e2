import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';

const { setCustomKeyboardAction, setCustomKeyboardHeight } = globalSlice.actions;

type AmountKeypadOptions = {
  autoFocus: boolean;
  disabled: boolean;
  onOpened: () => void;
  /** Only after this field saw the keypad open. */
  onClosed: () => void;
};

/**
 * The keypad of the amount fields. Whether it is open is known to the whole application: screens
 * close it and make room for it.
 */
export function useAmountKeypad({ autoFocus, disabled, onOpened, onClosed }: AmountKeypadOptions) {
  const isKeypadOpen = useAppSelector((state) => state.global.customKeyboardAction);
  // Another field may have opened it: its keys must not reach an amount that is fixed.
  const isOpen = isKeypadOpen && !disabled;
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const wasOpen = useRef(false);

  const setOpen = (next: boolean) => {
    dispatch(setCustomKeyboardAction(next));
  };
  const open = () => {
    if (!disabled) setOpen(true);
  };

  const takeFocus = useEffectEvent((wanted: boolean) => {
    if (!navigation.isFocused()) return;
    if (wanted) open();
    else setOpen(false);
  });
  useEffect(() => takeFocus(autoFocus), [autoFocus]);

  const follow = useEffectEvent((isOpenNow: boolean) => {
    if (isOpenNow) onOpened();
    else if (wasOpen.current) onClosed();
    wasOpen.current = isOpenNow;
  });
  useEffect(() => follow(isOpen), [isOpen]);

  useEffect(
    () => () => {
      dispatch(setCustomKeyboardAction(false));
    },
    [dispatch],
  );

  return {
    isOpen,
    open,
    close: () => setOpen(false),
    reportHeight: (height: number) => {
      dispatch(setCustomKeyboardHeight(height));
    },
  };
}
