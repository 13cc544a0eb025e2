import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { forgetIdentityCheck } from '@/engine/store/forgetIdentityCheck';
import { useForceUpdate, useRequestToast } from '@/hooks';
import { usePageView } from '@/tracking/usePageView';
import { refreshUserInfo } from './api';
import { trackPersonalCenter } from './trackPersonalCenter';

/** What happens whenever the profile tab is opened. */
export function useProfileVisit(): void {
  const { post } = useRequestToast();
  const redraw = useForceUpdate();

  useEffect(forgetIdentityCheck, []);
  usePageView(trackPersonalCenter, 'personalCenterPageView');

  // A new function would ask the server again at each drawing.
  const visit = useCallback(() => {
    // The last known record stays; the request has told the user.
    refreshUserInfo(post).then(redraw, () => {});
  }, [post, redraw]);
  useFocusEffect(visit);
}
