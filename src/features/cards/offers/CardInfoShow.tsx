/*
 * Leads from the wish to see a card, through a code sent by SMS, to a window with the card's
 * number, expiry date and CVV. useCardReveal runs the steps: it drives the code sheet through
 * codeSheet and hands over card once the details are known, which opens the window. Closing the
 * window and pressing its cancel button both call cancel; the owner is told of the end through
 * onCancel and lowers show. Screen capture is guarded according to show, not to whether the window
 * is open.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CopyIcon } from '@/design/icons/applicationIcons';
import { radius } from '@/design/spacing';
import { HARBROOK_PRODUCT_CODE } from '@/engine/configuration/productFlags';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { useCopy, useLocalization } from '@/hooks';
import {
  Barcode,
  Button,
  Center,
  HStack,
  MainButton,
  Modal,
  ModalContent,
  Text,
  VStack,
} from '@/kit';
import { useScreenCaptureGuard } from '@/kit/inputs/useScreenCaptureGuard';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { buildSettings } from '@/platform/buildSettings';
import type { CheckCredentials } from '@/services/requests/phoneCheck';
import { type RevealedCard, useCardReveal } from './useCardReveal';

/** Tills of their partners read these cards from the screen. */
const REVEAL_BARCODE_PRODUCTS = [HARBROOK_PRODUCT_CODE, buildSettings.barcodeProductCode];

type CardInfoShowProps = {
  /** A reveal begins when it turns true. */
  show: boolean;
  /** The number of the selected card when absent. */
  cardNo?: string;
  /** The reveal has ended: the owner lowers `show`. */
  onCancel?: () => void;
};

/** Shows a card's full number, expiry date and CVV to who has the customer's phone in hand. */
export function CardInfoShow({ show, cardNo, onCancel }: CardInfoShowProps) {
  const user = useUserInfo();
  const { card, cancel, codeSheet } = useCardReveal({ isWanted: show, cardNo, onEnd: onCancel });
  // The window takes nine tenths of the screen's width: 360 of 400.
  const { width } = useWindowDimensions();
  // From the first question on: by the time the details open, their window has to find it in force.
  useScreenCaptureGuard(show);

  return (
    <>
      <OTPInputPanel<CheckCredentials | undefined>
        {...codeSheet}
        phoneNum={user?.displayPhoneNumber ?? undefined}
        phoneCode={user?.areaCode ?? undefined}
      />
      <Modal isOpen={card !== undefined} onClose={cancel}>
        <ModalContent style={[styles.window, { width: width * 0.9 }]}>
          {card && <CardInfoModalContent card={card} onCancel={cancel} />}
        </ModalContent>
      </Modal>
    </>
  );
}

type CardInfoModalContentProps = { card: RevealedCard; onCancel: () => void };

/**
 * The date and the CVV may be missing from the server's answer; their rows, and their lines in the
 * copied text, are then left out.
 */
function CardInfoModalContent({ card, onCancel }: CardInfoModalContentProps) {
  const { t } = useLocalization();
  const copy = useCopy();
  const { cardNo, displayExpireDate, displayCvv, cardProductNo = '' } = card;
  // The barcode is made of the number followed by the date, so it needs both: '5399810000007777'
  // and '09/30' give '539981000000777709/30'. A missing date hides it even for a listed product.
  const hasBarcode = REVEAL_BARCODE_PRODUCTS.includes(cardProductNo) && displayExpireDate;

  // The number and the date bring their own line breaks and the CVV comes last without one, so
  // joining with '' still puts each field on its own line.
  const copyAll = () => {
    const lines = [`${t('card_number')}:${cardNo}\n`];
    if (displayExpireDate) lines.push(`${t('card_expiryDate')}:${displayExpireDate}\n`);
    if (displayCvv) lines.push(`${t('card_cvv')}:${displayCvv}`);
    copy(lines.join(''));
  };
  return (
    <VStack style={styles.content}>
      <Detail label={t('card_number')} value={cardNo} />
      {displayExpireDate ? <Detail label={t('card_expiryDate')} value={displayExpireDate} /> : null}
      {displayCvv ? <Detail label={t('card_cvv')} value={displayCvv} /> : null}
      {hasBarcode ? (
        <Center>
          <Barcode value={cardNo + displayExpireDate} height={52} maxWidth={236} />
        </Center>
      ) : null}
      <VStack style={styles.buttons}>
        <MainButton onPress={copyAll}>{t('virtual_account_copy_all')}</MainButton>
        <Button variant="text" onPress={onCancel}>
          {t('cardInfo_show_cancel')}
        </Button>
      </VStack>
    </VStack>
  );
}

/**
 * Copies the bare value without its label, unlike the button that copies all. The label is part of
 * the accessibility label, so that a screen reader can tell the copy buttons apart.
 */
function Detail({ label, value }: { label: string; value: string }) {
  const { t } = useLocalization();
  const copy = useCopy();
  return (
    <HStack style={styles.detail}>
      <View style={styles.texts}>
        <Text variant="body-sm" color="text-sec">
          {label}
        </Text>
        <Text variant="subtitle-md" style={styles.figures}>
          {value}
        </Text>
      </View>
      <DimmingPressable
        accessibilityLabel={`${t('common_copy')} ${label}`}
        hitSlop={12}
        onPress={() => copy(value)}
      >
        <CopyIcon width={20} />
      </DimmingPressable>
    </HStack>
  );
}

const styles = StyleSheet.create({
  window: { borderRadius: radius.s },
  content: { gap: 20, paddingHorizontal: 20, paddingTop: 24, paddingBottom: 12 },
  detail: { alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  figures: { fontVariant: ['tabular-nums'] },
  buttons: { alignItems: 'center', gap: 4, marginTop: 4 },
});
