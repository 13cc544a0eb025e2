import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { SectionList, StyleSheet } from 'react-native';
import { forgetIdentityCheck } from '@/engine/store/forgetIdentityCheck';
import { useRequestToast } from '@/hooks';
import { RefreshControl } from '@/kit';
import { EmptyStatusPage, ListFooter } from '@/kit/display/EmptyStatus';
import { TextTime } from '@/kit/display/TextTime';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { type CardApplication, fetchApplications } from '../api';
import { groupByDay } from '../applications';
import { ApplicationCard } from '../components/ApplicationCard';

/** The customer's card applications by day, each with how it stands. */
export function ApplicationStatus({ navigation }: RouteScreenProps<'ApplicationStatus'>) {
  const { applications, isLoading, isRefreshing, isLoaded, refresh } = useApplications();

  return (
    <SectionList
      sections={groupByDay(applications)}
      keyExtractor={({ channelApplyNo }) => channelApplyNo}
      stickySectionHeadersEnabled={false}
      renderSectionHeader={({ section }) => (
        <TextTime value={section.day} variant="subtitle-sm" style={styles.day} />
      )}
      renderItem={({ item }) => (
        <ApplicationCard
          application={item}
          onSupplement={() =>
            navigation.navigate('UploadSupportingDocuments', {
              channelApplyNo: item.channelApplyNo,
            })
          }
        />
      )}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      ListEmptyComponent={isLoaded ? <EmptyStatusPage /> : null}
      ListFooterComponent={
        <ListFooter
          loading={isLoading && !isRefreshing}
          loadingDone={isLoaded}
          hasData={applications.length > 0}
        />
      }
      contentContainerStyle={styles.page}
    />
  );
}

function useApplications() {
  const { post } = useRequestToast();
  const [applications, setApplications] = useState<CardApplication[]>([]);
  const [isLoaded, setLoaded] = useState(false);
  const [isLoading, setLoading] = useState(true);
  const [isRefreshing, setRefreshing] = useState(false);

  const load = useCallback(async () => {
    setLoading(true);
    // The last known list stays; the request has told the user.
    await fetchApplications(post).then(setApplications, () => {});
    setLoading(false);
    setRefreshing(false);
    setLoaded(true);
  }, [post]);

  // A new function would load again at each drawing.
  const visit = useCallback(() => {
    forgetIdentityCheck();
    void load();
    return forgetIdentityCheck;
  }, [load]);
  useFocusEffect(visit);

  const refresh = () => {
    setRefreshing(true);
    void load();
  };
  return { applications, isLoading, isRefreshing, isLoaded, refresh };
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 10, padding: 16 },
  day: { marginTop: 6 },
});
