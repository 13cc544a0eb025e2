import { StyleSheet } from 'react-native';
import { useLocalization } from '@/i18n/useLocalization';
import { Button } from '../buttons/Button';
import { Center } from '../layout/Center';
import { Spinner } from '../layout/Spinner';
import { ListFooter, type ListFooterProps } from './EmptyStatus';

type PagedListEndProps = Pick<ListFooterProps, 'intlKey'> & {
  pages: {
    list: readonly unknown[];
    loadingMore: boolean;
    noMore: boolean;
    moreFailed: boolean;
    retry: () => void;
  };
  /** Nothing is said below the last item. */
  isPlain?: boolean;
};

/** What stands below the loaded pages of a list: whether more follows, and a way on if it failed. */
export function PagedListEnd({ pages, intlKey, isPlain = false }: PagedListEndProps) {
  const { t } = useLocalization();
  const { list, loadingMore, noMore, moreFailed, retry } = pages;
  if (loadingMore || moreFailed) {
    return (
      <Center style={styles.next}>
        {loadingMore ? (
          <Spinner />
        ) : (
          <Button variant="text" onPress={retry}>
            {t('common_retry')}
          </Button>
        )}
      </Center>
    );
  }
  return isPlain ? null : (
    <ListFooter loadingDone={noMore} hasData={list.length > 0} intlKey={intlKey} />
  );
}

const styles = StyleSheet.create({
  /**
   * As high after a failure as before it. A list tells of its end again whenever its height changes, and
   * would ask for the failed page without end.
   */
  next: { height: 52 },
});
