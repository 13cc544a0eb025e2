/*
 * Shows the upper part of a card's detail screen: the card's header, a notice for a security
 * block, rows for a linked partner account and for a physical card, and the entry to rewards. The
 * card record comes in as a prop and decides which of these appear; the smaller components each
 * check their own conditions and render nothing when these aren't met. Unfreezing and activating
 * share one card operation, held by the outer component, which also renders the sheet that comes
 * with it. The one piece of local state tells whether the card number is being revealed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CreditCardUnselectedIcon, SpendRewardsGift } from '@/design/icons/applicationIcons';
import { isWaiting } from '@/engine/configuration/cardActivation';
import {
  isCardLocked,
  isUserFrozen,
  isVelkBlocked,
  showSecurityBlockNotice,
} from '@/engine/configuration/cardBlockFlag';
import { isKestraProductCode } from '@/engine/configuration/productFlags';
import { setOrNot } from '@/engine/http/readers';
import { type CreditCardRecord, isIssued } from '@/engine/store/records/cardRecords';
import { useCallServiceDialog } from '@/features/customer-service/offers/useCallServiceDialog';
import { useLocalization } from '@/hooks';
import {
  Box,
  Button,
  ChevronRightIcon,
  Divider,
  HStack,
  Notification,
  Pressable,
  Spinner,
  SuccessFilledIcon,
  Text,
  VStack,
} from '@/kit';
import { CardInfoShow } from '../../offers/CardInfoShow';
import { CardListHeader } from '../../offers/CardListHeader';
import { PetraneMark } from '../../offers/PetraneMark';
import { useCardOperation } from '../../offers/useCardOperation';
import { useIsPhysicalCardOffered, usePhysicalCardOrder } from '../../offers/usePhysicalCardOrder';
import { useRewardsEntry } from './useRewardsEntry';

type CardProps = { card: CreditCardRecord };

/** Which card it is, and what can be done about it at once. */
export function CardInfo({ card }: CardProps) {
  const { t } = useLocalization();
  // Becomes true through the press handler on the card number, which is handed over just for an
  // issued card, and false again when the reveal is cancelled.
  const [isRevealing, setRevealing] = useState(false);
  const callService = useCallServiceDialog();
  // One call serves both the unfreeze button and the activation row. The codeSheet it returns has
  // to stay in the tree below, outside the conditional parts, so that it can show whichever action
  // was started.
  const { unblock, activate, codeSheet } = useCardOperation(card);

  // Separate tests read the same cardBlockFlag: one marks the header as blocked, one disables the
  // card number and one offers the unfreeze button. The security notice goes by another field,
  // securityBlockFlag, so it can appear independently of them.
  return (
    <VStack style={styles.block}>
      <Box card style={styles.card}>
        <CardListHeader
          card={card}
          blocked={isCardLocked(card.cardBlockFlag)}
          onPressCardNo={isIssued(card) ? () => setRevealing(true) : undefined}
          cardNoDisabled={isVelkBlocked(card.cardBlockFlag)}
        >
          {isUserFrozen(card.cardBlockFlag) && (
            <Button
              variant="text"
              rightIcon={<ChevronRightIcon width={16} color="icon-brand" />}
              onPress={unblock}
              style={styles.unblock}
            >
              {t('card_unfreeze')}
            </Button>
          )}
        </CardListHeader>
        {showSecurityBlockNotice(card.securityBlockFlag) && (
          <Notification
            type="warning"
            level="secondary"
            message={t('card_velk_blocked_notice')}
            buttonLabel={t('card_contact_us')}
            onButtonPress={callService}
          />
        )}
        <PartnerAccount card={card} />
        <PhysicalCard card={card} onActivate={() => activate()} />
      </Box>
      <Rewards card={card} />
      <CardInfoShow show={isRevealing} cardNo={card.cardNo} onCancel={() => setRevealing(false)} />
      {codeSheet}
    </VStack>
  );
}

/** The fuel partner's account that a co-brand card is linked to. */
function PartnerAccount({ card: { cardProductNo, cobrandExternalRefInfo } }: CardProps) {
  const { t } = useLocalization();
  // The reference info may be absent, in which case the status is undefined and the row is left
  // out. A bound account ending in 5678 reads "QFC **** 5678"; without a number the slice is empty
  // and trim removes the space left at the end.
  const { xRefStatus, xRefAccountNumber = '' } = cobrandExternalRefInfo ?? {};
  if (!isKestraProductCode(cardProductNo) || xRefStatus !== 'BOUND') return null;
  return (
    <>
      <Divider />
      <HStack style={styles.row}>
        <PetraneMark />
        <Text variant="body-md" style={styles.label}>
          {`QFC **** ${xRefAccountNumber.slice(-4)}`.trim()}
        </Text>
        <SuccessFilledIcon width={16} height={16} color="icon-success" />
        <Text variant="body-md" color="text-success">
          {t('spend_rewards_qfc_bound')}
        </Text>
      </HStack>
    </>
  );
}

/** A card to hold that waits for activation, or that can still be ordered. */
function PhysicalCard({ card, onActivate }: CardProps & { onActivate: () => void }) {
  const { t } = useLocalization();
  const { submit: order } = usePhysicalCardOrder();
  // Activation comes before ordering: if both hold, the texts and the press handler are those of
  // activation. Ordering is reached when nothing waits to be activated and the card is offered.
  const isToActivate = isWaiting(card, 'physicalActivateFlag');
  const isOffered = useIsPhysicalCardOffered(card);
  // A locked card keeps its row, faded and not pressable, so that its state stays visible while
  // neither activation nor an order can start from here.
  const isLocked = isCardLocked(card.cardBlockFlag);
  if (!isToActivate && !isOffered) return null;
  return (
    <>
      <Divider />
      <Pressable
        disabled={isLocked}
        hitSlop={12}
        onPress={() => (isToActivate ? onActivate() : void order(card))}
        style={[styles.row, isLocked && styles.locked]}
      >
        <CreditCardUnselectedIcon width={20} />
        <Text variant="body-md" style={styles.label}>
          {t(isToActivate ? 'card_physical_card' : 'apply_physical_card')}
        </Text>
        <Text variant="body-md" color="text-sec">
          {t(isToActivate ? 'card_inactive' : 'card_physical_no_applied')}
        </Text>
        <ChevronRightIcon width={20} color="icon-default" />
      </Pressable>
    </>
  );
}

function Rewards({ card }: CardProps) {
  const { t } = useLocalization();
  // The hook runs before the flag is checked, because hooks must be called in the same order on
  // every render. While the entry is being opened, the spinner takes the place of the link text
  // and the arrow stays.
  const { isBusy, submit: openRewards } = useRewardsEntry(card);
  if (!setOrNot(card.loyaltyVisaFlag)) return null;
  return (
    <Pressable onPress={openRewards}>
      <Box card style={styles.rewards}>
        <SpendRewardsGift width={20} />
        <Text variant="body-md" style={styles.label}>
          {t('spend_rewards_title')}
        </Text>
        {isBusy ? (
          <Spinner size="small" />
        ) : (
          <Text variant="body-md" color="text-link">
            {t('spend_rewards_view')}
          </Text>
        )}
        <ChevronRightIcon width={20} color="icon-default" />
      </Box>
    </Pressable>
  );
}

/**
 * The label style takes up the free width of a row, which pushes the status texts and arrows after
 * it to the far end. It is shared by the partner, physical card and rewards rows.
 */
const styles = StyleSheet.create({
  block: { gap: 12, paddingHorizontal: 16, paddingTop: 16 },
  card: { gap: 12, paddingVertical: 16 },
  unblock: { alignSelf: 'flex-start', marginLeft: -12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 2 },
  label: { flex: 1 },
  locked: { opacity: 0.3 },
  rewards: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 14 },
});
