import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { GutterContext } from '../layout/GutterContext';
import { EmptyStatusPage, type EmptyStatusPageProps, LoadingSkeleton } from './EmptyStatus';
import { LoadFailedPage } from './LoadedPage';

type PagedListEmptyProps = Pick<EmptyStatusPageProps, 'intlKey' | 'subtitleKey'> & {
  pages: { loading: boolean; refreshing: boolean; errStatus: boolean; reload: () => void };
  /** Stands in until the first answer. */
  placeholder?: ReactNode;
  /** The list keeps its content off the sides. */
  hasGutter?: boolean;
};

/** What stands in place of a list without items: whether it loads, has failed, or has none. */
export function PagedListEmpty({
  pages: { loading, refreshing, errStatus, reload },
  placeholder = <LoadingSkeleton lines={8} />,
  hasGutter = false,
  ...texts
}: PagedListEmptyProps) {
  const isInGutter = useContext(GutterContext) || hasGutter;
  const renderState = () => {
    if (loading || refreshing) {
      return <GutterContext value={isInGutter}>{placeholder}</GutterContext>;
    }
    return errStatus ? <LoadFailedPage onRetry={reload} /> : <EmptyStatusPage {...texts} />;
  };
  // A list gives its direct child a style of its own.
  return <View>{renderState()}</View>;
}
