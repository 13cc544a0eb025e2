import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization, usePagedList, useRequestToast } from '@/hooks';
import { HeaderButton, Notification, RefreshControl, View } from '@/kit';
import { EmptyStatusPage, ListFooter, LoadingSkeleton } from '@/kit/display/EmptyStatus';
import { fetchMessages, markAllMessagesRead, markMessageRead, type NotifyRecord } from '../api';
import { usePushNotice } from '../usePushNotice';
import { MessageRow } from './MessageRow';

const PAGE_SIZE = 12;

const asRead = (record: NotifyRecord): NotifyRecord => ({ ...record, readFlag: 1 });

/** A message that arrives between two pages pushes the last of the first into the second. */
function withFurther(known: NotifyRecord[], further: NotifyRecord[]): NotifyRecord[] {
  const knownIds = new Set(known.map(({ messageId }) => messageId));
  return [...known, ...further.filter(({ messageId }) => !knownIds.has(messageId))];
}

type MessagesListProps = {
  /** The list is the one in front. */
  active: boolean;
};

export function MessagesList({ active }: MessagesListProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const navigation = useNavigation();
  const notice = usePushNotice();
  const { list, setList, loading, refreshing, loadingMore, refresh, loadMore } = usePagedList({
    pageSize: PAGE_SIZE,
    fetchPage: async (page, size) => (await fetchMessages(post, page, size)).notifies,
    merge: withFurther,
  });
  useReadAllButton(active, setList);

  const open = async (record: NotifyRecord) => {
    try {
      await markMessageRead(post, record.messageId);
    } catch {
      // The request has told the user.
      return;
    }
    const isThis = ({ messageId }: NotifyRecord) => messageId === record.messageId;
    setList((records) => records.map((one) => (isThis(one) ? asRead(one) : one)));
    // The customer may have gone elsewhere meanwhile.
    if (navigation.isFocused()) navigation.navigate('NotificationDetail', { notify: record });
  };

  return (
    <View style={styles.page}>
      {notice.isShown && (
        <Notification
          type="warning"
          message={t('notification_snackbar')}
          buttonLabel={t('common_permission_allow')}
          onButtonPress={notice.allow}
          onClose={notice.close}
          style={styles.notice}
        />
      )}
      <FlatList
        data={list}
        keyExtractor={({ messageId }) => String(messageId)}
        renderItem={({ item }) => <MessageRow record={item} onPress={() => open(item)} />}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
        onEndReached={loadMore}
        ListEmptyComponent={
          loading ? (
            // The list gives its direct child a style of its own.
            <View>
              <LoadingSkeleton lines={8} />
            </View>
          ) : (
            <EmptyStatusPage
              intlKey="notification_empty_title"
              subtitleKey="notification_empty_desc"
            />
          )
        }
        ListFooterComponent={<ListFooter loading={loadingMore} />}
        style={styles.page}
      />
    </View>
  );
}

type SetMessages = (change: (records: NotifyRecord[]) => NotifyRecord[]) => void;

/** Offers to mark everything as read for as long as something is not. */
function useReadAllButton(isActive: boolean, setList: SetMessages): void {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isOffered = useAppSelector(({ global }) => global.notificationCount > 0) && isActive;

  useLayoutEffect(() => {
    const readAll = async () => {
      try {
        await markAllMessagesRead(post);
      } catch {
        // The request has told the user.
        return;
      }
      setList((records) => records.map(asRead));
      dispatch(globalSlice.actions.setNotificationCount(0));
    };
    const button = (
      <HeaderButton
        side="right"
        label={t('notification__mark_read')}
        color="text-link"
        onPress={readAll}
      />
    );
    navigation.setOptions({ headerRight: isOffered ? () => button : undefined });
  }, [isOffered, navigation, post, dispatch, t, setList]);
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  notice: { margin: 16, marginBottom: 0 },
});
