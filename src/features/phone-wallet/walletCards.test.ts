/*
 * Runs one card through `listWalletCards` with different wallet tokens and hidden codes, and
 * compares the `added` flags of what is left.
 */
import { listWalletCards } from './walletCards';

/**
 * Its reference `r` is what a token must carry to match, and its block code `B` is what `hidden`
 * lists.
 */
const card = { cardNoEncryptV2: 'c', blockCode: 'B', mdesDataList: [{ tokenUniqueRef: 'r' }] };
const token = (issuerTokenId: string, tokenState: number) => ({
  issuerTokenId,
  tokenState,
  tokenServiceProvider: 3,
  network: 3,
});
const hidden = { blockCode: ['B'], activationCode: [], accountBlockCode: [] };
const shown = { blockCode: [], activationCode: [], accountBlockCode: [] };

// Columns: case, tokens, hidden codes, expected flags. An empty last column means that the card
// was left out, while `[false]` means shown but not added.
test.each([
  ['no token', [], shown, [false]],
  ['a token of another card', [token('x', 5)], shown, [false]],
  ['one that waits for a proof of identity', [token('r', 3)], shown, [false]],
  ['a pending one', [token('r', 2)], shown, [true]],
  ['a suspended one', [token('r', 4)], shown, [true]],
  ['two, of which the first counts', [token('r', 3), token('r', 5)], shown, [false]],
  ['none, and a code that hides it', [], hidden, []],
  ['an active one, whatever would hide it', [token('r', 5)], hidden, [true]],
])('a card with %s', (_, tokens, notDisplay, added) => {
  const cards = listWalletCards([card], tokens, notDisplay);
  expect(cards.map((item) => item.added)).toEqual(added);
});
