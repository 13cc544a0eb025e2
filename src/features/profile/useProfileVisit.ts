import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { forgetIdentityCheck } from '@/features/application-status/forgetIdentityCheck';
import { useForceUpdate, useRequestToast } from '@/hooks';
import { usePageView } from '@/tracking/usePageView';
import { refreshUserInfo } from './api';
import { trackPersonalCenter } from './trackPersonalCenter';

/** What happens whenever the profile tab is opened or left. */
export function useProfileVisit(onFocusChange: () => void): void {
  const { post } = useRequestToast();
  const redraw = useForceUpdate();
  const [closeHelp] = useState(() => onFocusChange);

  useEffect(forgetIdentityCheck, []);
  usePageView(trackPersonalCenter, 'personalCenterPageView');

  // A new function would ask the server again at each drawing.
  const visit = useCallback(() => {
    closeHelp();
    // The last known record stays; the request has told the user.
    refreshUserInfo(post).then(redraw, () => {});
    return closeHelp;
  }, [post, redraw, closeHelp]);
  useFocusEffect(visit);
}
