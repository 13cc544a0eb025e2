/*
 * Draws a numbered step in a tinted panel, either as plain text or as a sentence with a link in
 * the middle. Pressing the link opens the rules page in the web view.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { routePush } from '@/engine/navigation/navigationRef';
import { Center, Text, View } from '@/kit';

type CircleRuleModelProps = {
  /** The number of the step. */
  value: string;
  /**
   * Follows the link when there is one, and is the whole sentence otherwise. Without a link, text2
   * is not shown.
   */
  text: string;
  /** Stands before the link. */
  text2?: string;
  /** Leads to the full rules. */
  link?: string;
};

/** One step of the programme, under its number. */
export function CircleRuleModel({ value, text, text2, link }: CircleRuleModelProps) {
  // The address is read from the configuration at the press and not while rendering, so it is the
  // one cached at that moment.
  const openRules = () => routePush('WebviewPage', { url: appConfigCache.get().mgmWebUrl.ruleUrl });

  return (
    <View style={styles.panel}>
      <Center style={styles.number}>
        <Text variant="caption-md-500" color="text-on-primary">
          {value}
        </Text>
      </Center>
      <Text variant="body-md">
        {link ? (
          <>
            {`${text2} `}
            <Text variant="custom" color="text-link" role="link" onPress={openRules}>
              {link}
            </Text>
            {` ${text}`}
          </>
        ) : (
          text
        )}
      </Text>
    </View>
  );
}

/**
 * The number is taken out of the layout and sits in the left padding: 6 + 20 = 26 of the 32, which
 * leaves 6 before the text. A radius of half its size makes it a circle.
 */
const styles = StyleSheet.create({
  panel: {
    paddingLeft: 32,
    paddingRight: 12,
    paddingVertical: 12,
    borderRadius: radius.xs,
    backgroundColor: colors.background.form,
  },
  number: {
    position: 'absolute',
    top: 12,
    left: 6,
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: colors.brand.blue,
  },
});
