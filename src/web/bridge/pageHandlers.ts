/*
 * Builds the handlers that let a web page open a screen, close its web view and set the title.
 * Each pairs a `read`, which checks the page's input and throws on what it refuses, with a `run`
 * that acts on what `read` returned. Opening and closing are handed back as `afterReply` rather
 * than done in `run`, while the title is set within `run`, where its failure can still be thrown.
 */
import { isRecord } from '@/engine/utilities/isRecord';
import { type BridgeHandler, CLOSE_ERR, NAV_ERR } from './bridgeProtocol';
import { BridgeRefusal, defineCall, invalid } from './defineCall';
import { checkNavigation, type NavigationRules } from './navigationRules';

const MAX_TITLE_LENGTH = 64;

const navigationReasons = {
  [NAV_ERR.FORBIDDEN_ROUTE]: 'route not allowed',
  [NAV_ERR.INVALID_PARAMS]: 'params not allowed',
};

type NavigateOptions = {
  rules?: NavigationRules;
  /** False when no screen answers to the name. */
  push: (route: string, params?: object) => boolean;
  getWebviewRouteKey: () => string | undefined;
  removeRouteByKey: (key: string | undefined) => void;
};

/**
 * Opens a screen of the application, and takes the page from below it when asked to. A page that
 * named no screen stays.
 */
export function createNavigateHandler({
  rules,
  push,
  getWebviewRouteKey,
  removeRouteByKey,
}: NavigateOptions): BridgeHandler {
  return defineCall('navigate', {
    read: ({ route, params, closeWeb }) => {
      // Left out, it counts as false; a string such as "true" is refused, not taken for a yes.
      if (closeWeb !== undefined && typeof closeWeb !== 'boolean') {
        throw invalid('invalid closeWeb');
      }
      const error = checkNavigation(route, params, rules);
      if (error) throw new BridgeRefusal(error, navigationReasons[error]);
      // The check passed, so `route` is already a non-empty string and String() only settles its
      // type.
      return { route: String(route), params: isRecord(params) ? params : undefined, closeWeb };
    },
    run: ({ route, params, closeWeb }) => ({
      afterReply: () => {
        const hasOpened = push(route, params);
        // The key is asked for after the push, so `getWebviewRouteKey` must still name the page's
        // route with another screen on top.
        if (hasOpened && closeWeb) removeRouteByKey(getWebviewRouteKey());
      },
    }),
  });
}

type CloseOptions = {
  canClose: () => boolean;
  close: () => void;
};

export function createCloseWebviewHandler({ canClose, close }: CloseOptions): BridgeHandler {
  return defineCall('closeWebview', {
    read: () => {
      if (!canClose()) throw new BridgeRefusal(CLOSE_ERR.CANNOT_CLOSE, 'cannot close webview');
    },
    run: () => ({ afterReply: close }),
  });
}

export function createSetTitleHandler({
  setTitle,
}: {
  setTitle: (title: string) => void;
}): BridgeHandler {
  return defineCall('setTitle', {
    read: ({ title }) => {
      if (typeof title !== 'string') throw invalid('invalid title');
      // Counts UTF-16 units: 64 pass, 65 don't, and many emoji take two. An empty title passes.
      if (title.length > MAX_TITLE_LENGTH) {
        throw invalid('title too long');
      }
      return title;
    },
    run: (title) => {
      try {
        setTitle(title);
        return {};
      } catch (failure) {
        console.warn('[JsBridge] setTitle 应用失败', failure);
        throw invalid('set title failed');
      }
    },
  });
}
