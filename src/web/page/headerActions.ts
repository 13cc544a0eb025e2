type CloseAction = 'goBack' | 'home' | 'login';

type Surroundings = {
  /** Whether there is a screen below this one. */
  canGoBack: boolean;
  isLoggedIn: boolean;
};

export function resolveCloseAction({ canGoBack, isLoggedIn }: Surroundings): CloseAction {
  if (canGoBack) return 'goBack';
  return isLoggedIn ? 'home' : 'login';
}

/** The page's own history comes first. */
export function resolveBackAction({
  webviewCanGoBack,
  ...surroundings
}: Surroundings & { webviewCanGoBack: boolean }): CloseAction | 'webview' {
  return webviewCanGoBack ? 'webview' : resolveCloseAction(surroundings);
}
