import { useEffect } from 'react';
import { forgetIdentityCheck } from '@/engine/store/forgetIdentityCheck';
import { useLoad } from '@/hooks';
import { usePageView } from '@/tracking/usePageView';
import { refreshUserInfo } from './api';
import { trackPersonalCenter } from './trackPersonalCenter';

/** What happens whenever the profile tab is opened. */
export function useProfileVisit(): void {
  useEffect(forgetIdentityCheck, []);
  usePageView(trackPersonalCenter, 'personalCenterPageView');

  // The last known record stays until there is another.
  useLoad(refreshUserInfo, { on: 'focus' });
}
