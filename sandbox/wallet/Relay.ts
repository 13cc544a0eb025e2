/*
 * Passes WalletConnect messages between sockets, keeping everything in memory. A socket's call
 * goes through `answer` to `handle`, which subscribes it to topics or publishes to them, and its
 * result returns under the call's id. `publish` stores a message before handing it to the present
 * subscribers, and `subscribe` replays the stored ones, so either side may come first. A socket
 * never gets back what it published itself.
 */
import type { Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';

export const RELAY_PATH = '/wallet/relay';

type Message = {
  topic: string;
  message: string;
  publishedAt: number;
  tag: number;
  /**
   * Kept so that delivery can leave out the publisher.
   */
  from: WebSocket;
};

type Call = { id: number; method?: string; params: Record<string, unknown> };

/**
 * Carries the sealed messages between the application and a wallet: whoever subscribes to a topic gets
 * what others have published there, and what still comes.
 */
export class Relay {
  private readonly sockets = new WebSocketServer({ noServer: true });
  /**
   * Nothing is removed from here, so a socket that subscribes again gets a topic's messages again.
   */
  private readonly messages: Message[] = [];
  private readonly subscribers = new Map<string, Set<WebSocket>>();
  /**
   * Numbers the calls that the relay makes itself, across all sockets.
   */
  private lastId = 0;

  constructor(server: Server) {
    this.sockets.on('connection', (socket) => {
      socket.on('message', (data) => this.answer(socket, JSON.parse(String(data))));
      socket.on('close', () => this.forget(socket));
    });
    server.on('upgrade', (request, socket, head) => {
      // A prefix is compared because the address may carry a query. Upgrades for any other path
      // are cut off, so no second WebSocket service can share this server.
      if (!request.url?.startsWith(RELAY_PATH)) return socket.destroy();
      // With `noServer` the library doesn't announce the connection itself; without this `emit`
      // the listener above would never run.
      this.sockets.handleUpgrade(request, socket, head, (opened) =>
        this.sockets.emit('connection', opened, request),
      );
    });
  }

  close(): void {
    // Closing the WebSocket server leaves open connections alone, so they are ended first.
    for (const socket of this.sockets.clients) socket.terminate();
    this.sockets.close();
  }

  private answer(socket: WebSocket, { id, method, params }: Call): void {
    // Without a method it confirms a message that was delivered.
    if (!method) return;
    const result = this.handle(socket, method, params);
    socket.send(JSON.stringify({ id, jsonrpc: '2.0', result }));
  }

  private handle(socket: WebSocket, method: string, params: Call['params']): unknown {
    const { topic, topics, tag } = params;
    switch (method) {
      case 'irn_subscribe':
        return this.subscribe(socket, topic);
      case 'irn_batchSubscribe':
        return asList(topics).map((each) => this.subscribe(socket, each));
      case 'irn_unsubscribe':
        this.subscribers.get(String(topic))?.delete(socket);
        return true;
      case 'irn_batchFetchMessages':
      case 'irn_fetchMessages':
        // Stored messages are pushed after subscribing, so there is nothing left to fetch.
        return { messages: [], hasMore: false };
      case 'irn_publish':
        return this.publish(socket, topic, params.message, tag);
      case 'wc_proposeSession':
        this.subscribe(socket, params.pairingTopic);
        return this.publish(socket, params.pairingTopic, params.sessionProposal, 1100);
      case 'wc_approveSession':
        // The wallet joins the session's topic before it publishes there, so that it hears the
        // application's reply.
        this.subscribe(socket, params.sessionTopic);
        this.publish(socket, params.pairingTopic, params.sessionProposalResponse, 1101);
        return this.publish(socket, params.sessionTopic, params.sessionSettlementRequest, 1102);
      default:
        throw new Error(`The wallet relay doesn't know ${method}.`);
    }
  }

  private subscribe(socket: WebSocket, topic: unknown): string {
    const name = String(topic);
    const subscribed = this.subscribers.get(name) ?? new Set();
    this.subscribers.set(name, subscribed.add(socket));
    // Once the subscriber knows that it is one.
    setImmediate(() => {
      // `answer` sends the result in the same turn that calls `subscribe`, so the topic's name
      // reaches the socket before the first replayed message.
      for (const message of this.messages) {
        if (message.topic === name && message.from !== socket) this.deliver(socket, message);
      }
    });
    return name;
  }

  private publish(from: WebSocket, topic: unknown, content: unknown, tag: unknown): true {
    const message: Message = {
      topic: String(topic),
      message: String(content),
      publishedAt: Date.now(),
      tag: Number(tag),
      from,
    };
    this.messages.push(message);
    for (const socket of this.subscribers.get(message.topic) ?? []) {
      if (socket !== from) this.deliver(socket, message);
    }
    return true;
  }

  private deliver(socket: WebSocket, { topic, message, publishedAt, tag }: Message): void {
    this.lastId += 1;
    // The topic doubles as the subscription's id, just as `subscribe` returned it.
    const params = { id: topic, data: { topic, message, publishedAt, tag } };
    const call = { id: this.lastId, jsonrpc: '2.0', method: 'irn_subscription', params };
    socket.send(JSON.stringify(call));
  }

  private forget(socket: WebSocket): void {
    // Only the subscriptions go; what the socket published stays for later subscribers.
    for (const subscribed of this.subscribers.values()) subscribed.delete(socket);
  }
}

const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
