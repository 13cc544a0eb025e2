/*
 * Builds the service screen of the selected card. The block status is worked out once from the
 * card record and handed to the head, the details and the service rows, so that they agree. The
 * answer of the block query isn't shown directly: its block flag is written back with
 * noteCardBlock and reaches the screen through the record. The route parameter, the head and the
 * rows all start the same unblock operation, whose code sheet is rendered once at the end.
 */
import { useEffect, useEffectEvent } from 'react';
import {
  CARD_BLOCK_FLAG,
  isUserFrozen,
  showSecurityBlockNotice,
} from '@/engine/configuration/cardBlockFlag';
import { isHarbrookProductCode } from '@/engine/configuration/productFlags';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { useCardOperation } from '@/features/cards/offers/useCardOperation';
import { useCallServiceDialog } from '@/features/customer-service/offers/useCallServiceDialog';
import { useLatest, useLoad, useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Notification } from '@/kit';
import { SettingsPage } from '@/kit/layout/SettingsPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { noteCardBlock } from '@/services/shared-data/cardData';
import { fetchCardBlock, fetchProductPage } from '../../api';
import { CardHead } from '../../components/CardHead';
import { withDetailParams } from '../../productPage';
import { CardDetails } from './CardDetails';
import { ServiceRows } from './ServiceRows';

/** Everything that a cardholder can do to the selected card itself. */
export function CardManagement({ route }: RouteScreenProps<'CardManagement'>) {
  // Links bring texts.
  const asksToUnlock = String(route.params?.isUnlockCard) === 'true';
  return (
    <OfSelectedCard>{(card) => <Hub card={card} asksToUnlock={asksToUnlock} />}</OfSelectedCard>
  );
}

type HubProps = { card: CreditCardRecord; asksToUnlock: boolean };

function Hub({ card, asksToUnlock }: HubProps) {
  const { t } = useLocalization();
  const callService = useCallServiceDialog();
  const { unblock, codeSheet } = useCardOperation(card);
  const isSecurityBlocked = useSecurityBlock(card);
  const openProductPage = useProductPage(card);
  const status = blockStatusOf(card);

  // An effect event sees the values of the latest render without being a dependency. The effect
  // below can so keep its empty list and ask on mount alone; with unblock as a dependency, a later
  // render could ask again.
  const askToUnlock = useEffectEvent(() => {
    if (asksToUnlock) unblock();
  });
  useEffect(() => askToUnlock(), []);

  return (
    <SettingsPage>
      {isSecurityBlocked && (
        <Notification
          type="warning"
          message={t('card_velk_blocked_notice')}
          buttonLabel={t('card_contact_us')}
          onButtonPress={callService}
        />
      )}
      <CardHead
        cardInfo={card}
        cardStatus={status}
        onViewDetail={openProductPage}
        onClick={isUserFrozen(status) ? unblock : undefined}
      >
        <CardDetails card={card} status={status} />
      </CardHead>
      <ServiceRows card={card} status={status} onUnblock={unblock} />
      {codeSheet}
    </SettingsPage>
  );
}

/** A card of which nothing is known counts as usable. */
function blockStatusOf({ cardBlockFlag }: CreditCardRecord): number {
  // The flag may be a number or a text: '2' gives 2. A missing flag gives NaN and null gives 0,
  // and both fall back to NORMAL.
  return Number(cardBlockFlag) || CARD_BLOCK_FLAG.NORMAL;
}

/** Asks how the card stands: it may have been blocked since the list was loaded. */
function useSecurityBlock(card: CreditCardRecord) {
  const { customerCardInfoId, cardNo, securityBlockFlag } = card;
  // The load needs the card as it is after its await; card itself would still be the one from the
  // render in which the load began.
  const getCard = useLatest(card);
  const { data } = useLoad(async (post) => {
    // The flag at the time of asking is kept for the comparison. Asked at 1, blocked to 2 by the
    // customer while waiting, then answered with 1: 2 differs from 1, so the answer isn't noted.
    const { cardBlockFlag: asked } = getCard();
    const block = await fetchCardBlock(post, cardNo);
    // What the customer has done to the card meanwhile is newer than the answer.
    const isSame = getCard().cardBlockFlag === asked;
    // An answer without a block flag isn't noted either, so it can't wipe out what the record
    // says.
    if (isSame && block.cardBlockFlag) noteCardBlock(customerCardInfoId, block.cardBlockFlag);
    return block;
  });
  // While there is no answer, the record's own flag decides. Once there is one, its security flag
  // counts even if its block flag was dropped above.
  return showSecurityBlockNotice(data ? data.securityBlockFlag : securityBlockFlag);
}

/** The way to the page about the card's product, for the one product that has one. */
function useProductPage({ cardProductNo }: CreditCardRecord): (() => void) | undefined {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { data: page } = useLoad(
    async (post) =>
      isHarbrookProductCode(cardProductNo) ? await fetchProductPage(post, cardProductNo) : '',
    { key: cardProductNo },
  );
  // Other products make no request and end here as well, as does a page that hasn't loaded yet.
  // The head then gets no handler for the details.
  if (!page) return undefined;
  return () =>
    routeNavigate('WebviewPage', {
      url: withDetailParams(page, language),
      title: t('card_view_details'),
    });
}
