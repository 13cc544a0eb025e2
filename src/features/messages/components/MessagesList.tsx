/*
 * Shows the customer's messages page by page, with an invitation to allow notifications above them
 * while that is due. The paged list holds the records; opening a message or reading everything
 * first tells the server and then changes those records through setList. The unread count lives
 * apart, in the global store, and together with the active flag it decides whether the header
 * offers to read everything. Both actions rely on that order: a request that throws leaves the
 * list and the count as they were.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useScene } from '@/engine/navigation/secondTap';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization, usePagedList, useRequestToast, useSubmit } from '@/hooks';
import { FlatList, HeaderButton, Notification, RefreshControl, View } from '@/kit';
import { PagedListEmpty } from '@/kit/display/PagedListEmpty';
import { PagedListEnd } from '@/kit/display/PagedListEnd';
import { joinNew } from '@/services/requests/pagedList';
import { fetchMessages, markAllMessagesRead, markMessageRead, type NotifyRecord } from '../api';
import { usePushNotice } from '../usePushNotice';
import { MessageRow } from './MessageRow';

const PAGE_SIZE = 12;

/**
 * Gives a copy, since the records belong to the state of the list and must not be changed in
 * place.
 */
const asRead = (record: NotifyRecord): NotifyRecord => ({ ...record, readFlag: 1 });

/**
 * Messages are told apart by messageId when pages are merged, and the same id keys the rows of the
 * list.
 */
const withFurther = joinNew<NotifyRecord>(({ messageId }) => messageId);

type MessagesListProps = {
  /** The list is the one in front. */
  active: boolean;
};

export function MessagesList({ active }: MessagesListProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const navigation = useNavigation();
  const notice = usePushNotice();
  useScene(notice.isShown);
  const messages = usePagedList({
    pageSize: PAGE_SIZE,
    // Passes on the page of records alone; the unread number in the same answer isn't used here.
    fetchPage: async (page, size) => (await fetchMessages(post, page, size)).notifies,
    merge: withFurther,
  });
  const { list, setList } = messages;
  useReadAllButton(active, setList);

  const { submit: open } = useSubmit(async (record: NotifyRecord) => {
    await markMessageRead(post, record.messageId);
    const isThis = ({ messageId }: NotifyRecord) => messageId === record.messageId;
    // Changes the list as it is after the request, not as it was at the tap, so records loaded
    // meanwhile are kept.
    setList((records) => records.map((one) => (isThis(one) ? asRead(one) : one)));
    // The customer may have gone elsewhere meanwhile.
    if (navigation.isFocused()) navigation.navigate('NotificationDetail', { notify: record });
  });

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
        refreshControl={
          <RefreshControl refreshing={messages.refreshing} onRefresh={messages.refresh} />
        }
        {...messages.scrolling}
        ListEmptyComponent={
          <PagedListEmpty
            pages={messages}
            intlKey="notification_empty_title"
            subtitleKey="notification_empty_desc"
          />
        }
        ListFooterComponent={<PagedListEnd isPlain pages={messages} />}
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
  // The count is for the whole app, but the header is shared with the other tab: with 2 unread and
  // the other tab in front, nothing is offered.
  const isOffered = useAppSelector(({ global }) => global.notificationCount > 0) && isActive;

  const { submit: readAll } = useSubmit(async () => {
    await markAllMessagesRead(post);
    // List and count change together, after the server agreed. The count at 0 also takes the
    // button away through isOffered.
    setList((records) => records.map(asRead));
    dispatch(globalSlice.actions.setNotificationCount(0));
  });

  // A layout effect sets the header before the screen is painted, so the button doesn't appear or
  // vanish a frame late.
  useLayoutEffect(() => {
    const button = (
      <HeaderButton
        side="right"
        label={t('notification__mark_read')}
        color="text-link"
        onPress={readAll}
      />
    );
    // Options stay until they are set again, so undefined has to be set to remove an earlier
    // button.
    navigation.setOptions({ headerRight: isOffered ? () => button : undefined });
  }, [isOffered, navigation, t, readAll]);
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  notice: { margin: 16, marginBottom: 0 },
});
