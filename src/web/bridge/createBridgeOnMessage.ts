/*
 * Routes the messages of a web view to their handlers. A message is parsed, checked for its shape
 * and matched to a handler by type; what fails one of these steps goes to `onUnhandled`. Only then
 * is the sender's host checked, and a known call from a host that isn't allowed is logged and
 * dropped. A handler answers through `respond`, which wraps the reply in a script and hands it to
 * `inject`.
 */
import { isRecord } from '@/engine/utilities/isRecord';
import { reportFun } from '@/tracking/reportFun';
import { getHost, isAllowedHost } from '../hostRules';
import {
  type BridgeContext,
  type BridgeHandler,
  type BridgeHandlers,
  type BridgeMessage,
  type BridgeReply,
  pickRequestId,
} from './bridgeProtocol';
import { buildReceiveScript, type Inject } from './bridgeScripts';

export type PageMessage = {
  text: string;
  /** The page that sent it. */
  url?: string;
};

type BridgeOptions = {
  extraHandlers?: BridgeHandlers;
  inject?: Inject;
  /** Gets what isn't meant for the bridge, with its value when it is JSON. */
  onUnhandled: (text: string, parsed?: unknown) => void;
};

const baseHandlers = { track: trackHandler };

/** Takes the messages of one web view and hands each to the handler that its type names. */
export function createBridgeOnMessage({ extraHandlers, inject, onUnhandled }: BridgeOptions) {
  // Without `extraHandlers` only `track` is found, so a call such as `navigate` goes to
  // `onUnhandled`.
  const findHandler = (type: string): BridgeHandler | undefined =>
    ownMember(extraHandlers, type) ?? ownMember(baseHandlers, type);

  return ({ text, url = '' }: PageMessage): void => {
    const parsed = parseJson(text);
    if (!parsed) {
      console.info('[JsBridge] recv non-json → onUnhandled', { rawLen: text.length });
      onUnhandled(text);
      return;
    }
    const { value } = parsed;
    if (!isBridgeMessage(value)) {
      console.info('[JsBridge] recv non-envelope → onUnhandled');
      onUnhandled(text, value);
      return;
    }

    const { type, payload } = value;
    const requestId = pickRequestId(payload);
    const handler = findHandler(type);
    if (!handler) {
      console.info('[JsBridge] no handler → onUnhandled', { type, requestId });
      onUnhandled(text, value);
      return;
    }
    const host = getHost(url);
    if (!isAllowedHost(host)) {
      console.warn('[JsBridge] 消息来源不在白名单，已拦截', { host, type, requestId });
      return;
    }

    console.info('[JsBridge] recv', { type, host, requestId });
    const context: BridgeContext = { url, host };
    // Without an injector `respond` stays absent, and a handler made by `defineCall` then stops
    // before it reads or runs anything.
    if (inject) context.respond = (reply) => deliver(type, reply, inject);
    // Catches what a handler throws synchronously. Handlers made by `defineCall` are async and
    // turn the failures of their own `read` and `run` into replies.
    try {
      handler(payload, context);
    } catch (failure) {
      console.warn('[JsBridge] handler 执行异常', { type, requestId }, failure);
    }
  };
}

function isBridgeMessage(value: unknown): value is BridgeMessage {
  return isRecord(value) && typeof value.type === 'string';
}

/** An event of the page's own, for the analytics of the application around it. It has no reply. */
function trackHandler(payload: unknown): void {
  const { event, params } = isRecord(payload) ? payload : {};
  reportFun('logEvent', { name: event, params }, 'H5');
}

function deliver(type: string, reply: BridgeReply, inject: Inject): void {
  const { requestId, code, msg } = reply;
  console.info('[JsBridge] reply', { type, requestId, code, msg });
  // A failing injection ends here, so `respond` doesn't throw into the handler and `defineCall`
  // can still go on to `afterReply`.
  try {
    inject(buildReceiveScript(reply));
  } catch (failure) {
    console.warn('[JsBridge] respond 注入异常', { type, requestId }, failure);
  }
}

/**
 * The value is wrapped in an object so that valid JSON such as `null`, `0` or `false` isn't
 * mistaken for a failed parse.
 */
function parseJson(text: string): { value: unknown } | undefined {
  try {
    return { value: JSON.parse(text) };
  } catch {
    return undefined;
  }
}

/** What every object inherits is nobody's handler. */
function ownMember(
  handlers: Readonly<Record<string, BridgeHandler>> | undefined,
  type: string,
): BridgeHandler | undefined {
  return handlers && Object.hasOwn(handlers, type) ? handlers[type] : undefined;
}
