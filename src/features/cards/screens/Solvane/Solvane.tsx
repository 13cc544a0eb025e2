/*
 * Loads the services and shows a card for each of them, or a page for loading, for failure or for
 * an empty list. A tap hands the service to `useOpenService`, which picks the way to open it, so
 * this screen knows nothing of the kinds of link. The header is dark like the page, and its back
 * button is replaced by one that also works without a screen behind.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { ArrowCircleRightIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { useIsLoggedIn } from '@/engine/user/useIsLoggedIn';
import { useDarkHeader, useLoad } from '@/hooks';
import { Box, Container, Image, Text, VStack } from '@/kit';
import { EmptyStatusPage, LoadingSkeleton } from '@/kit/display/EmptyStatus';
import { LoadedPage, LoadFailedPage } from '@/kit/display/LoadedPage';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchSolvaneServices, type SolvaneService } from '../../api';
import { useOpenService } from './useOpenService';

/**
 * Shared by the header and the page, so that no edge shows between them.
 */
const NIGHT = '#0F0E1C';

/** The services of the premium card, each a link to whoever gives it. */
export function Solvane({ navigation }: RouteScreenProps<'Solvane'>) {
  const isLoggedIn = useIsLoggedIn();
  const services = useLoad(fetchSolvaneServices);
  const { submit: open } = useOpenService();
  // When this is the first screen, as it may be after a link from outside, there is nothing to go
  // back to. It is then replaced by the tabs or the login, and replacing keeps it out of the way
  // back.
  const leave = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.replace(isLoggedIn ? 'TabBar' : 'Login');
  };
  useDarkHeader({ backgroundColor: NIGHT, onBack: leave });

  // Failure is handled before `LoadedPage`, so that the failed state gets a box of its own on the
  // dark ground, as the empty list does. A retry loads the same list again.
  return (
    <Container scroll safeAreaBottom style={styles.page} contentContainerStyle={styles.services}>
      {services.hasFailed ? (
        <Box card>
          <LoadFailedPage onRetry={services.refresh} />
        </Box>
      ) : (
        <LoadedPage
          load={services}
          placeholder={<LoadingSkeleton lines={8} startColor="typography.400" />}
        >
          {(list) =>
            list.length > 0 ? (
              list.map((service, place) => (
                <ServiceCard
                  // biome-ignore lint/suspicious/noArrayIndexKey: services have no names of their own
                  key={place}
                  service={service}
                  onPress={() => void open(service)}
                />
              ))
            ) : (
              <Box card>
                <EmptyStatusPage />
              </Box>
            )
          }
        </LoadedPage>
      )}
    </Container>
  );
}

/**
 * `onPress` comes bound to its service, so the card passes nothing back.
 */
type ServiceCardProps = { service: SolvaneService; onPress: () => void };

function ServiceCard({ service: { title, introduce, iconUrl }, onPress }: ServiceCardProps) {
  // The gradient runs from the lower left to the upper right. Its last two colours are the same,
  // so the change is over in the middle and the rest is even.
  return (
    <DimmingPressable accessibilityRole="link" onPress={onPress}>
      <LinearGradient
        colors={['#3d3d47', '#202655', '#202655']}
        locations={[0.1, 0.5, 0.9]}
        start={{ x: 0, y: 1 }}
        end={{ x: 1, y: 0 }}
        style={styles.card}
      >
        <Image source={{ uri: iconUrl }} alt="" placeholderContent={null} style={styles.icon} />
        <VStack style={styles.texts}>
          <Text variant="subtitle-md" color="text-on-primary">
            {title}
          </Text>
          <Text variant="body-md" color="text-on-primary">
            {introduce}
          </Text>
        </VStack>
        <View style={styles.mark}>
          <ArrowCircleRightIcon width={24} color="#00E9FB" />
        </View>
      </LinearGradient>
    </DimmingPressable>
  );
}

/**
 * The arrow is placed absolutely and takes no room in the row, so the card's right padding keeps
 * the texts off it: 10 from the edge, 24 for the icon and 10 between make 44.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: NIGHT },
  services: { gap: 12, paddingVertical: 16 },
  card: {
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    paddingRight: 44,
    borderRadius: radius.xxs,
  },
  icon: { width: 50, height: 50, borderRadius: radius.xxs },
  texts: { flex: 1, gap: 4 },
  mark: { position: 'absolute', top: 10, right: 10 },
});
