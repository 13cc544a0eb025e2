/*
 * Holds two banners that show up only when the customer qualifies and the configuration entry is
 * open; otherwise they render nothing. Both hand their entry, which carries a picture address for
 * each language, to `CampaignBanner`. That one picks the picture, sizes it and passes presses
 * back.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { radius } from '@/design/spacing';
import type { LocalizedText } from '@/engine/configuration/appConfig';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Image, Pressable } from '@/kit';
import { HOME_OPS_IMAGE_MAX_WIDTH, homeContentWidth } from '../homeMetrics';
import { openCampaignCard } from '../openCampaignCard';
import { useIsApplyMasterCard } from '../useIsApplyMasterCard';
import { useIsVip } from '../vipFlagContext';

/** Invites holders of a premium card to its programme. */
export function PremiumBanner() {
  const { t } = useLocalization();
  const isVip = useIsVip();
  const banner = useAppConfig((config) => config.vipBanner);
  // The hooks stand above this return because React needs the same hooks in the same order on each
  // render.
  if (!isVip || !banner.open) return null;
  return (
    <CampaignBanner
      images={banner}
      label={t('solvane_go_desc')}
      aspectRatio={345 / 96}
      onPress={() => routeNavigate('Solvane')}
    />
  );
}

/** Offers one more card to those whose cards all take part in the campaign. */
export function CardCampaignBanner() {
  const { t } = useLocalization();
  // Needed for the press only; `CampaignBanner` reads the language for the picture itself.
  const lang = useMessageLanguage();
  const banner = useAppConfig((config) => config.homeEcmMcActivityImg);
  const isInvited = useIsApplyMasterCard();
  if (!isInvited || !banner.open) return null;

  return (
    <CampaignBanner
      images={banner}
      label={t('home_apply_rovuv')}
      aspectRatio={345 / 103}
      onPress={() => openCampaignCard(lang)}
    />
  );
}

type CampaignBannerProps = {
  images: LocalizedText;
  /** What the picture says, in short. */
  label: string;
  /**
   * Width divided by height: with 345 / 96, a banner 345 wide becomes 96 high. It must match the
   * picture's proportions, or the picture won't fit its box exactly.
   */
  aspectRatio: number;
  onPress: () => void;
};

function CampaignBanner({ images, label, aspectRatio, onPress }: CampaignBannerProps) {
  const lang = useMessageLanguage();
  const contentWidth = homeContentWidth(useWindowDimensions().width);
  // On wide windows the picture stops growing at the maximum, and the style centres it in the
  // space that is left.
  const width = Math.min(contentWidth, HOME_OPS_IMAGE_MAX_WIDTH);
  return (
    <Pressable accessibilityLabel={label} onPress={onPress} style={styles.banner}>
      <Image
        source={{ uri: images[lang] }}
        placeholderContent={null}
        style={{ width, height: width / aspectRatio, borderRadius: radius.xs }}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({ banner: { alignSelf: 'center' } });
