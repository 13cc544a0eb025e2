/*
 * Plays a wallet for applications that connect over WalletConnect, with every decision left to a
 * person. `pair` starts the client at its first call, and the client's events then add questions
 * to one shared list. `describe` gives the page that list without the callbacks, and `answer`
 * takes a question off it and runs its `accept` or `refuse`, which reply through the client.
 * Questions that expire leave the list unanswered.
 */
import type { SignClient } from '@walletconnect/sign-client';
import { createWalletAccount, signText, type WalletAccount } from './accounts';

type Client = Awaited<ReturnType<typeof SignClient.init>>;

/** What an application asks of the wallet's holder. */
type Question = {
  id: number;
  /** Who asks, as it names itself. */
  from: string;
  kind: 'connect' | 'sign' | 'addCard';
  /** The text to sign. */
  text?: string;
  /**
   * Gets the account picked in `answer`, but only connecting uses it: a signing request names its
   * own signer, and a card needs none.
   */
  accept: (account: WalletAccount) => Promise<void>;
  refuse: () => Promise<void>;
};

/**
 * Code 4001 is what Ethereum wallets return when their user declines a request.
 */
const REFUSED = { code: 4001, message: 'User rejected the request.' };

/** A wallet of somebody else, whose holder decides on its page what it does. */
export class DemoWallet {
  private readonly accounts = ['Savings', 'Travel'].map(createWalletAccount);
  private readonly cardHolders: string[] = [];
  private questions: Question[] = [];
  /**
   * Holds the promise and not the client, so that a second `pair` during loading waits for the
   * same start. The relay address of the first call therefore stays in force.
   */
  private client?: Promise<Client>;

  /** Goes to an application that offers a connection; the relay carries what both say. */
  async pair(address: string, relayUrl: string): Promise<void> {
    this.client ??= this.start(relayUrl);
    await (await this.client).pair({ uri: address });
  }

  /** What the page shows. */
  describe() {
    const { accounts, questions, cardHolders } = this;
    return {
      accounts: accounts.map(({ name, address }) => ({ name, address })),
      questions: questions.map(({ id, from, kind, text }) => ({ id, from, kind, text })),
      cardHolders,
    };
  }

  async answer(id: number, isAccepted: boolean, address: string): Promise<void> {
    const question = this.questions.find((each) => each.id === id);
    const account = this.accounts.find((each) => each.address === address);
    // A question already answered or expired is passed over. A refusal needs a known address too,
    // or the question stays open.
    if (!question || !account) return;
    // Taken off before the reply is awaited, so that a second click can't answer twice. If the
    // reply fails, the question doesn't come back.
    this.forget(id);
    await (isAccepted ? question.accept(account) : question.refuse());
  }

  async close(): Promise<void> {
    // Without an earlier `pair` there is no client, and the optional calls below do nothing.
    const client = await this.client;
    client?.core.heartbeat.stop();
    await client?.core.relayer.transportClose();
  }

  private forget(id: number): void {
    this.questions = this.questions.filter((question) => question.id !== id);
  }

  /** Its package takes a while to load, and most runs of the sandbox do without a wallet. */
  private async start(relayUrl: string): Promise<Client> {
    const { SignClient } = await import('@walletconnect/sign-client');
    const client = await SignClient.init({
      relayUrl,
      projectId: 'sandbox',
      name: 'wallet',
      // Several can run side by side.
      customStoragePrefix: `wallet${Math.random()}`,
      storageOptions: { database: ':memory:' },
      telemetryEnabled: false,
      logger: 'silent',
      metadata: {
        name: 'Demo wallet',
        description: '',
        url: 'https://wallet.example.com',
        icons: [],
      },
    });
    // There is nobody here who could tell good applications from bad ones.
    client.core.verify.resolve = async ({ verifyUrl = '' }) => ({ origin: verifyUrl });
    // The listeners are in place before `start` resolves, so `pair` can't bring in a proposal that
    // nobody hears.
    this.hearProposals(client);
    this.hearRequests(client);
    client.on('proposal_expire', ({ id }) => this.forget(id));
    client.on('session_request_expire', ({ id }) => this.forget(id));
    return client;
  }

  private hearProposals(client: Client): void {
    client.on('session_proposal', ({ id, params }) => {
      const { eip155 } = { ...params.requiredNamespaces, ...params.optionalNamespaces };
      const { chains = [], methods = [], events = [] } = eip155 ?? {};
      this.questions.push({
        id,
        from: params.proposer.metadata.name,
        kind: 'connect',
        accept: async ({ address }) => {
          // Accounts are named with their chain: "eip155:1" and "0xAb" give "eip155:1:0xAb".
          const accounts = chains.map((chain) => `${chain}:${address}`);
          const namespaces = { eip155: { accounts, methods, events } };
          await client.approve({ id, namespaces });
        },
        refuse: () => client.reject({ id, reason: { code: 5000, message: 'User rejected.' } }),
      });
    });
  }

  private hearRequests(client: Client): void {
    client.on('session_request', ({ id, topic, params: { request } }) => {
      const respond = (outcome: { result: unknown } | { error: typeof REFUSED }) =>
        client.respond({ topic, response: { id, jsonrpc: '2.0', ...outcome } });
      const from = client.session.get(topic).peer.metadata.name;
      const refuse = () => respond({ error: REFUSED });
      if (request.method === 'personal_sign') {
        const [content, signer] = request.params;
        // The content comes as hex after "0x": "0x6869" becomes the two bytes of "hi". These bytes
        // are signed, while the page shows them as text.
        const bytes = Buffer.from(String(content).slice(2), 'hex');
        // The comparison heeds the case of letters. If no account matches, even an accepted
        // question is answered with the refusal.
        const holder = this.accounts.find(({ address }) => address === signer);
        const accept = () => (holder ? respond({ result: signText(holder, bytes) }) : refuse());
        this.questions.push({ id, from, kind: 'sign', text: bytes.toString(), accept, refuse });
        return;
      }
      // Every method other than `personal_sign` ends up here, with its first parameter noted as
      // the card's holder.
      const accept = async () => {
        this.cardHolders.push(String(request.params[0]));
        await respond({ result: true });
      };
      this.questions.push({ id, from, kind: 'addCard', accept, refuse });
    });
  }
}
