import { isRecord } from '@/engine/utilities/isRecord';
import {
  BRIDGE_ERR,
  type BridgeHandler,
  type BridgeReply,
  type ExtendedCall,
  pickRequestId,
} from './bridgeProtocol';

/** Ends a call with a code and a reason for the page. */
export class BridgeRefusal extends Error {
  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

/** For a call that isn't as it should be. */
export function invalid(reason: string): BridgeRefusal {
  return new BridgeRefusal(BRIDGE_ERR.INVALID, reason);
}

export interface Outcome extends Partial<Omit<BridgeReply, 'requestId'>> {
  /** Runs once the page has its reply: whatever takes the page away. */
  afterReply?: () => void;
}

type CallDefinition<Call> = {
  /** Checks what the page sent; the first `BridgeRefusal` is the answer. */
  read: (payload: Readonly<Record<string, unknown>>) => Call;
  run: (call: Call, requestId: string) => Outcome | Promise<Outcome>;
};

/**
 * Makes the handler of one call from what it accepts and what it does. Whatever happens in there,
 * the page gets exactly one reply.
 */
export function defineCall<Call>(
  type: ExtendedCall,
  { read, run }: CallDefinition<Call>,
): BridgeHandler {
  const settle = async (payload: unknown, requestId: string): Promise<Outcome> => {
    try {
      if (requestId === '') throw invalid('invalid requestId');
      return await run(read(isRecord(payload) ? payload : {}), requestId);
    } catch (failure) {
      if (failure instanceof BridgeRefusal) return { code: failure.code, msg: failure.message };
      console.warn('[JsBridge] handler 执行异常', { type, requestId }, failure);
      return { code: BRIDGE_ERR.INVALID, msg: messageOf(failure, 'internal error') };
    }
  };

  return async (payload, { respond }) => {
    if (!respond) {
      console.warn(`[JsBridge] ${type} 缺少 injector，无法回执`);
      return;
    }
    const requestId = pickRequestId(payload) ?? '';
    const { code = 0, msg = '', data = null, afterReply } = await settle(payload, requestId);
    respond({ requestId, code, msg, data });
    try {
      afterReply?.();
    } catch (failure) {
      console.warn('[JsBridge] handler 执行异常', { type, requestId }, failure);
    }
  };
}

export function messageOf(failure: unknown, fallback: string): string {
  return failure instanceof Error ? failure.message : fallback;
}
