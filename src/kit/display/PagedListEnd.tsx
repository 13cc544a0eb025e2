import { StyleSheet } from 'react-native';
import { useLocalization } from '@/i18n/useLocalization';
import { Button } from '../buttons/Button';
import { HStack } from '../layout/HStack';
import { ListFooter, type ListFooterProps } from './EmptyStatus';

type PagedListEndProps = Pick<ListFooterProps, 'intlKey'> & {
  pages: {
    list: readonly unknown[];
    loadingMore: boolean;
    noMore: boolean;
    moreFailed: boolean;
    retry: () => void;
  };
};

/** What stands below the loaded pages of a list: whether more follows, and a way on if it failed. */
export function PagedListEnd({ pages, intlKey }: PagedListEndProps) {
  const { t } = useLocalization();
  const { list, loadingMore, noMore, moreFailed, retry } = pages;
  if (moreFailed) {
    return (
      <HStack style={styles.retry}>
        <Button variant="text" onPress={retry}>
          {t('common_retry')}
        </Button>
      </HStack>
    );
  }
  return (
    <ListFooter
      loading={loadingMore}
      loadingDone={noMore}
      hasData={list.length > 0}
      intlKey={intlKey}
    />
  );
}

const styles = StyleSheet.create({ retry: { justifyContent: 'center' } });
