/*
 * Fills a screen with the empty state page, its type and size taken from the route and the rest
 * fixed.
 */
import { EmptyStatusPage, type EmptyStatusPageProps } from '@/kit/display/EmptyStatus';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

export type EmptyStatusPreviewParams = Pick<EmptyStatusPageProps, 'type' | 'size'>;

export function DesignSystemEmptyStatusFullPreview({
  route,
}: RouteScreenProps<'DesignSystemEmptyStatusFullPreview'>) {
  // Opened without params, both values are undefined instead of the destructuring throwing.
  const { type, size } = route.params ?? {};
  return (
    <EmptyStatusPage
      type={type}
      size={size}
      intlKey="common_no_records"
      subtitleKey="common_no_records"
      action={{ label: 'OK', onPress: () => {} }}
    />
  );
}
