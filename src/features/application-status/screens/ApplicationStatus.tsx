/*
 * Lists the customer's applications in sections by day and leads from a waiting one to its
 * supporting documents. The list is loaded when the screen gains focus and passes through
 * groupByDay on its way to the cards. Independently of that, the identity check's leftovers are
 * dropped on each arrival and each departure.
 */
import { useFocusEffect } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { forgetIdentityCheck } from '@/engine/store/forgetIdentityCheck';
import { useLoad } from '@/hooks';
import { RefreshControl, SectionList } from '@/kit';
import { EmptyStatusPage, ListFooter } from '@/kit/display/EmptyStatus';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { TextTime } from '@/kit/display/TextTime';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { type CardApplication, fetchApplications } from '../api';
import { groupByDay } from '../applications';
import { ApplicationCard } from '../components/ApplicationCard';

/** The customer's card applications by day, each with how it stands. */
export function ApplicationStatus({ navigation }: RouteScreenProps<'ApplicationStatus'>) {
  // Loading on focus also picks up a state that changed while the documents screen was on top.
  const applications = useLoad(fetchApplications, { on: 'focus' });
  // The effect is a function outside the component because useFocusEffect runs again whenever it
  // gets a new one; an inline function would clear the check on every render.
  useFocusEffect(startWithoutIdentityCheck);

  const openDocuments = ({ channelApplyNo }: CardApplication) =>
    navigation.navigate('UploadSupportingDocuments', { channelApplyNo });

  // The footer's loading sign stays off during a pull to refresh, which has its own, so the two
  // don't show at once.
  return (
    <LoadedPage load={applications} placeholder={<ListFooter loading />}>
      {(list) => (
        <SectionList
          sections={groupByDay(list)}
          keyExtractor={({ channelApplyNo }) => channelApplyNo}
          stickySectionHeadersEnabled={false}
          renderSectionHeader={({ section }) => (
            <TextTime value={section.day} variant="subtitle-sm" style={styles.day} />
          )}
          renderItem={({ item }) => (
            <ApplicationCard application={item} onSupplement={() => openDocuments(item)} />
          )}
          refreshControl={
            <RefreshControl
              refreshing={applications.isRefreshing}
              onRefresh={applications.refresh}
            />
          }
          ListEmptyComponent={<EmptyStatusPage />}
          ListFooterComponent={
            <ListFooter
              loading={applications.isRunning && !applications.isRefreshing}
              loadingDone
              hasData={list.length > 0}
            />
          }
          contentContainerStyle={styles.page}
        />
      )}
    </LoadedPage>
  );
}

/** Neither another application's check nor a half-done one belongs here. */
function startWithoutIdentityCheck() {
  forgetIdentityCheck();
  // Returned without being called: it is the cleanup that runs when the screen loses focus or is
  // removed.
  return forgetIdentityCheck;
}

/**
 * In page, flexGrow lets the content fill the screen even when the list is short or empty.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 10, padding: 16 },
  day: { marginTop: 6 },
});
