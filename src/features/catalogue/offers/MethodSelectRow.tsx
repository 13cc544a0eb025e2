/*
 * Shows one option as a card: a picture with an optional duration under it, a title with ticked
 * tips beside it, and a button beneath. It holds no state; everything comes in through props, and
 * a press of the button is all that it reports back.
 */
import { StyleSheet, View } from 'react-native';
import { CheckIcon } from '@/design/icons/genericIcons';
import { Box, Button, HStack, Image, Text, VStack } from '@/kit';

type MethodSelectRowProps = {
  /** An address; a relative one belongs to the static files. */
  img: string;
  title: string;
  /**
   * Each tip is its own key in the list, so the tips of one row have to differ.
   */
  tips: readonly string[];
  /** How long it takes. */
  times?: string;
  btnText: string;
  /**
   * Gives the button the secondary variant; without it the button is primary.
   */
  outlineBtn?: boolean;
  /**
   * Handed to the button alone; picture and texts stay as they are.
   */
  loading?: boolean;
  onPress: () => void;
};

/** One of several ways to go on, with what speaks for it. */
export function MethodSelectRow({
  img,
  title,
  tips,
  times,
  btnText,
  outlineBtn = false,
  loading = false,
  onPress,
}: MethodSelectRowProps) {
  return (
    <Box card style={styles.card}>
      <HStack style={styles.top}>
        <VStack style={styles.picture}>
          <Image source={{ uri: img }} resizeMode="contain" style={styles.image} />
          {times && (
            <Text variant="caption-md-500" color="text-link" textAlign="center">
              {times}
            </Text>
          )}
        </VStack>
        <VStack style={styles.texts}>
          <Text variant="subtitle-md" numberOfLines={2}>
            {title}
          </Text>
          {tips.map((tip) => (
            <HStack key={tip} style={styles.tip}>
              <View style={styles.tick}>
                <CheckIcon width={14} height={14} color="icon-success" />
              </View>
              <Text variant="body-sm" color="text-sec" style={styles.tipText}>
                {tip}
              </Text>
            </HStack>
          ))}
        </VStack>
      </HStack>
      <Button
        size="lg"
        variant={outlineBtn ? 'secondary' : 'primary'}
        loading={loading}
        onPress={onPress}
      >
        {btnText}
      </Button>
    </Box>
  );
}

/**
 * The picture's column is 74 wide and the texts take the rest through flex: 1, so long tips wrap
 * inside the card. A tip aligns its parts at the top, which keeps the tick beside the first line
 * when the text runs over several.
 */
const styles = StyleSheet.create({
  card: { gap: 16, paddingVertical: 16 },
  top: { alignItems: 'flex-start', gap: 12 },
  picture: { width: 74, gap: 4 },
  image: { width: 74, height: 46 },
  texts: { flex: 1, gap: 6 },
  tip: { alignItems: 'flex-start', gap: 4 },
  tick: { height: 16, justifyContent: 'center' },
  tipText: { flex: 1 },
});
