/*
 * Sets the system's status bar, with dark content and animated changes unless told otherwise.
 */
import { type StatusBarProps as PlatformProps, StatusBar as PlatformStatusBar } from 'react-native';

export interface StatusBarProps
  extends Pick<
    PlatformProps,
    'animated' | 'backgroundColor' | 'hidden' | 'translucent' | 'showHideTransition'
  > {
  /** The tone of the bar's content: "light" over dark backgrounds. */
  style?: keyof typeof barStyles;
}

/**
 * The names describe the content, not the background: `dark` means dark icons, for light pages.
 */
const barStyles = { light: 'light-content', dark: 'dark-content', default: 'default' } as const;

export function StatusBar({ style = 'dark', animated = true, ...props }: StatusBarProps) {
  return <PlatformStatusBar {...props} animated={animated} barStyle={barStyles[style]} />;
}
