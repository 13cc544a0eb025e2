/*
 * Stacks a picture, an introductory line, the given times and a closing line. They come as a
 * fragment without a box of its own, so the parent sets their position and the gaps between them.
 */
import type { ColorText } from '@/design/colors';
import { useLocalization } from '@/hooks';
import { Image, Text } from '@/kit';

type MaintenanceTextsProps = {
  /** From when until when. */
  times: string;
  /**
   * Reaches Text as undefined where the caller leaves it out, as PayNowMaintenance does.
   */
  color?: ColorText;
  timesColor: ColorText;
};

/** Says that a way to receive money is closed, and how long. */
export function MaintenanceTexts({ times, color, timesColor }: MaintenanceTextsProps) {
  const { t } = useLocalization();
  return (
    <>
      <Image source={{ uri: '/weihu.png' }} alt="" style={{ width: 195, height: 114 }} />
      <Text variant="body-md" color={color} textAlign="center">
        {t('paynow_preserve_info1')}
      </Text>
      <Text variant="body-md" color={timesColor} textAlign="center">
        {times}
      </Text>
      <Text variant="body-md" color={color} textAlign="center">
        {t('paynow_preserve_info2')}
      </Text>
    </>
  );
}
