/*
 * Fetches the account's devices and lists them by name and last login, or shows an empty page when
 * there are none. `DeviceMgt` owns the load and the navigation, while `DeviceList` only draws what
 * it is given and reports the pressed device. The whole record then travels to `DeviceDetail` as
 * its param.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { useLoad } from '@/hooks';
import { Box, ChevronRightIcon, Container, Divider, Pressable, Text, VStack } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { LoadedPage } from '@/kit/display/LoadedPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { type DeviceRecord, fetchDevices } from '../api';
import { deviceDisplayName } from '../deviceDisplayName';

/** The devices that have signed in to the account. */
export function DeviceMgt({ navigation }: RouteScreenProps<'DeviceMgt'>) {
  // Passed uncalled: `useLoad` supplies the `post` that `fetchDevices` needs.
  const devices = useLoad(fetchDevices);
  const openDetail = (item: DeviceRecord) => navigation.navigate('DeviceDetail', { item });

  return (
    <LoadedPage load={devices}>
      {(list) =>
        list.length > 0 ? <DeviceList devices={list} onPress={openDetail} /> : <EmptyStatusPage />
      }
    </LoadedPage>
  );
}

type DeviceListProps = { devices: DeviceRecord[]; onPress: (device: DeviceRecord) => void };

/**
 * The divider is drawn before every row but the first, so three devices get two. The title comes
 * from `deviceDisplayName`, so a device named `IPHONE` of model `iPhone 15` is listed by its
 * model, while the detail screen shows the name as it was sent.
 */
function DeviceList({ devices, onPress }: DeviceListProps) {
  return (
    <Container scroll contentContainerStyle={styles.page}>
      <Box card style={styles.card}>
        {devices.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two devices may be described alike
          <Fragment key={index}>
            {index > 0 && <Divider />}
            <Pressable style={styles.row} onPress={() => onPress(item)}>
              <VStack style={styles.texts}>
                <Text variant="subtitle-sm">{deviceDisplayName(item)}</Text>
                <Text variant="body-sm" color="text-sec">
                  {item.lastLoginTime}
                </Text>
              </VStack>
              <ChevronRightIcon width={20} color="icon-default" />
            </Pressable>
          </Fragment>
        ))}
      </Box>
    </Container>
  );
}

/**
 * `flex: 1` on the texts takes up the spare width, which keeps the chevron at the row's end.
 */
const styles = StyleSheet.create({
  page: { paddingTop: 16 },
  card: { paddingVertical: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12 },
  texts: { flex: 1, gap: 4 },
});
