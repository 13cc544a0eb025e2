/*
 * Shows a campaign offer in a dialog, with its texts taken from the app's configuration in the
 * language of the customer. Applying and closing both run through closeFun, which closes the
 * dialog and resets a flag in the store before the campaign may open. The link to the terms goes
 * its own way and leaves that flag alone. A helper at the end turns each configured text into one
 * or more centred lines.
 */
import { StyleSheet, View } from 'react-native';
import { type ColorText, colors } from '@/design/colors';
import { CloseOutlineIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { AlertDialog, Button, Image, MainButton, Text } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { openCampaignCard } from '../openCampaignCard';

type HomeRecommendCardGuideProps = {
  open: boolean;
  /** Gets false when the customer is done with it, and true when it may come again. */
  setOpen: (isOpen: boolean) => void;
};

/** Recommends one more card to a cardholder, in the words of the present campaign. */
export function HomeRecommendCardGuide({ open, setOpen }: HomeRecommendCardGuideProps) {
  const { t } = useLocalization();
  const lang = useMessageLanguage();
  const dispatch = useAppDispatch();
  const lines = useAppConfig((config) => config.ecmActivityData[lang]);
  // A language without an entry gives three empty texts and the translated label for the button.
  // The defaults stand in for undefined alone: a line4 that is configured as an empty text stays
  // empty.
  const { line1 = '', line2 = '', line3 = '', line4 = t('home_apply_now') } = lines ?? {};

  // The order matters: the dialog is told to close and the flag is back at 0 before the campaign
  // opens, so neither is left over on the page behind it. Closing by the cross does the same
  // without opening anything.
  const closeFun = ({ isApplying }: { isApplying: boolean }) => {
    setOpen(false);
    dispatch(cardApplyProcessSlice.actions.setIsApplyMasterCardFlag(0));
    if (isApplying) openCampaignCard(lang);
  };
  /** Whoever only reads the terms finds the offer again when they return. */
  const openTerms = () => {
    const handleBackFromB = () => setOpen(true);
    setOpen(false);
    routeNavigate('PDFViewer', {
      url: EXTERNAL_URLS.marketing.velk38Card,
      onBack: handleBackFromB,
    });
  };

  // Siblings are drawn in order, so the ground has to come first to lie behind the picture and the
  // texts.
  return (
    <AlertDialog isOpen={open}>
      <View style={styles.card}>
        <View style={styles.ground}>
          <Image
            source={home_master_card_bg}
            placeholderContent={null}
            style={styles.groundPicture}
          />
        </View>
        <Image source={masterCardDemo} placeholderContent={null} style={styles.picture} />
        <View style={styles.texts}>
          {formatStringForNativeBase(line1, { fontSize: 17, fontWeight: '800' })}
          {formatStringForNativeBase(line2, {
            fontSize: 13,
            fontWeight: '700',
            color: 'text-link',
            gapSteps: 3,
          })}
          {formatStringForNativeBase(line3, { fontSize: 12, fontWeight: '400', gapSteps: 2 })}
          <MainButton onPress={() => closeFun({ isApplying: true })} style={styles.apply}>
            {line4}
          </MainButton>
        </View>
        <Button
          variant="text"
          textStyle={styles.termsText}
          style={styles.terms}
          onPress={openTerms}
        >
          {t('home_master_apply_remark')}
        </Button>
        <DimmingPressable
          accessibilityLabel={t('common_close')}
          hitSlop={10}
          onPress={() => closeFun({ isApplying: false })}
          style={styles.closeIcon}
        >
          <CloseOutlineIcon width={24} color="icon-on-primary" />
        </DimmingPressable>
      </View>
    </AlertDialog>
  );
}

/**
 * How one configured text looks; it holds for all the lines that the text is split into.
 */
type LineLook = {
  fontSize: number;
  fontWeight: '400' | '700' | '800';
  color?: ColorText;
  /** The room above each line, in steps of 4. */
  gapSteps?: number;
};

/** The lines of a campaign's text, which a backslash and an "n" part, one under the other. */
function formatStringForNativeBase(
  text: string,
  { fontSize, fontWeight, color, gapSteps = 0 }: LineLook,
) {
  return text.split('\\n').map((line, index) => (
    <Text
      // biome-ignore lint/suspicious/noArrayIndexKey: the lines never move
      key={index}
      color={color}
      textAlign="center"
      style={{ fontSize, fontWeight, lineHeight: fontSize + 2, marginTop: 4 * gapSteps }}
    >
      {line}
    </Text>
  ));
}

const home_master_card_bg = require('../../../../assets/home/campaign-ground.webp');
const masterCardDemo = require('../../../../assets/home/campaign-card.webp');

/**
 * Shared by the card and its background picture, so that the picture spans the card from side to
 * side.
 */
const WIDTH = 315;

/**
 * The ground clips its picture to the round corners, while the card itself must not clip: the card
 * picture rises 90 above it, with 76 of its 166 on the card, and the cross hangs below. The cross
 * is centred, as (315 - 24) / 2 is about 145.
 */
const styles = StyleSheet.create({
  card: {
    width: WIDTH,
    paddingTop: 58,
    paddingBottom: 22,
    borderRadius: radius.xs,
    backgroundColor: colors.background.white,
  },
  ground: { ...StyleSheet.absoluteFill, borderRadius: radius.xs, overflow: 'hidden' },
  groundPicture: { width: WIDTH, height: 402 },
  picture: { position: 'absolute', top: -90, left: 60, width: 205, height: 166 },
  texts: { paddingHorizontal: 16 },
  apply: { marginTop: 20 },
  terms: { marginTop: 8 },
  termsText: { color: colors.text.sec },
  closeIcon: { position: 'absolute', bottom: -40, left: 145 },
});
