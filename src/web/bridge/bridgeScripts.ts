import { getHost, isAllowedHost } from '../hostRules';
import { type BridgeManifest, type BridgeReply, EXTENDED_CALLS } from './bridgeProtocol';

/** The function by which a page receives replies. */
const RECEIVE_CALLBACK_NAME = '__velkBridgeReceive';

export type Inject = (script: string) => void;

const EXTENDED_FEATURES = {
  'request.needOtp': true,
  'otp.resendInterval': true,
  'agreementConsent.passThrough': true,
  'activateCard.cardNoNotDecrypt': true,
};

/** Tells a page, before its own scripts run, what it may ask of the application. */
export function buildManifestScript(isExtended: boolean): string {
  const manifest: BridgeManifest = {
    version: '1.1.0',
    types: ['track', ...(isExtended ? EXTENDED_CALLS : [])],
    features: isExtended ? EXTENDED_FEATURES : {},
  };
  return `(function(){try{window.__velkBridge=window.__velkBridge||{};window.__velkBridge.support=${JSON.stringify(manifest)};}catch(e){}})();true;`;
}

/** The reply travels as a string that the page parses, so nothing in it can become code. */
export function buildReceiveScript(reply: BridgeReply): string {
  const literal = JSON.stringify(JSON.stringify(reply))
    .replaceAll('\u2028', '\\u2028')
    .replaceAll('\u2029', '\\u2029');
  return `try{window.${RECEIVE_CALLBACK_NAME}(JSON.parse(${literal}));}catch(e){}true;`;
}

/**
 * Delivers a script only while every page that it could reach is on an allowed host: the one that is
 * shown, and the one that is about to take its place.
 */
export function createGuardedInjector(
  getPageUrls: () => readonly string[],
  inject: Inject,
): Inject {
  return (script) => {
    const hosts = getPageUrls().map(getHost);
    const foreignHost = hosts.find((host) => !isAllowedHost(host));
    if (foreignHost === undefined) inject(runOnlyOn(hosts, script));
    else console.warn('[JsBridge] 回执目标页不在白名单，已丢弃', { host: foreignHost });
  };
}

/**
 * A page can be gone before the web view tells of it, and one that gives up on a load leaves the
 * wrong address behind. `location` always names the page that the script has reached, and no page can
 * replace it.
 */
function runOnlyOn(hosts: readonly string[], script: string): string {
  const isThere = hosts.map((host) => `location.hostname===${JSON.stringify(host)}`).join('||');
  return `if(${isThere}){${script}}true;`;
}
