import { StyleSheet } from 'react-native';
import { HStack, TessaryMark, Text } from '@/kit';

type CardNameProps = {
  /** Its product with the end of its number. */
  title: string;
  /** It spends from the account too. */
  isLinked: boolean;
};

/** Names a card on one line, where it stands among accounts and other cards. */
export function CardName({ title, isLinked }: CardNameProps) {
  return (
    <HStack style={styles.name}>
      <Text variant="subtitle-sm" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {isLinked && <TessaryMark width={20} />}
    </HStack>
  );
}

const styles = StyleSheet.create({
  name: { alignItems: 'center', gap: 6 },
  title: { flexShrink: 1 },
});
