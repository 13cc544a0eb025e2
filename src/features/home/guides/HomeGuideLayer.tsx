/*
 * Draws the guides and invitations of the home page, with at most one open at a time. The caller
 * names the active step by its id; the layer holds that step back while a payment is being
 * approved or the stage isn't set, and otherwise opens its entry in the table. Each entry has its
 * own PresentGuide, which keeps it mounted while it leaves. A guide that is done calls advance,
 * which reaches the caller with the id of its step.
 */
import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs';
import { type ReactNode, useSyncExternalStore } from 'react';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { takeThreeDSPushPrompt } from '@/features/three-ds/offers/pushPrompt';
import { getThreeDSActive, subscribeThreeDSActive } from '@/features/three-ds/offers/sheetState';
import { BOTTOM_SHEET_EXIT_MS } from '@/kit';
import { usePresence } from '@/kit/overlays/usePresence';
import type { HomeLayoutStore } from '../homeLayout';
import { HomeKestraInviteDialog } from '../kestra-invite/HomeKestraInviteDialog';
import { AgreementUpdateGuide } from './AgreementUpdateGuide';
import { ApplePayGuideDialog } from './ApplePayGuideDialog';
import { HomeNewFeatrueGuide } from './feature-guide/HomeNewFeatrueGuide';
import { HomeCashHubGuide } from './HomeCashHubGuide';
import { HomeNewUserGuide } from './HomeNewUserGuide';
import { HomeRecommendCardGuide } from './HomeRecommendCardGuide';
import type { HomeGuideId, HomeGuideInputs } from './homeGuideSteps';
import { NotificationDialog } from './NotificationDialog';
import { PageScroll } from './useClearOfTabBar';
import { useGuideStage } from './useGuideStage';
import type { HomeGuides } from './useHomeGuides';

/** What a guide or an invitation is given. It is mounted while it shows, and while it leaves. */
type Guide = {
  /**
   * Goes false before the guide is unmounted. An entry that begins with "open &&" is gone at that
   * moment; the others take it as a prop and can leave gradually.
   */
  open: boolean;
  /** Ends its step. */
  advance: () => void;
  /** Where the parts of the page lie. */
  home: HomeLayoutStore;
  kestraInvite: HomeGuideInputs['kestraInvite'];
};

/**
 * What each step shows. Biometric login and the enrolment for approvals aren't among them: they are
 * raised through the dialog service and by the page.
 */
const guides: Partial<Record<HomeGuideId, (guide: Guide) => ReactNode>> = {
  // The dialog has no prop for being open, so dropping it from the tree is what closes it.
  threeDSPush: ({ open, advance }) =>
    open && (
      <NotificationDialog
        scope="THREEDS"
        onClose={() => {
          takeThreeDSPushPrompt();
          advance();
        }}
      />
    ),
  notification: ({ open, advance }) => open && <NotificationDialog onClose={advance} />,
  recommendCard: ({ open, advance }) => (
    <HomeRecommendCardGuide open={open} setOpen={(isOpen) => !isOpen && advance()} />
  ),
  kestraAddOnInvite: ({ open, advance, kestraInvite }) =>
    open &&
    kestraInvite && (
      <HomeKestraInviteDialog
        detail={kestraInvite}
        onClose={advance}
        onApplied={() => {
          // The step ends before the page is left, so it is already over when the customer returns
          // from the result.
          advance();
          routeNavigate('KestraInviteResult');
        }}
      />
    ),
  agreementUpdate: ({ open, advance }) => <AgreementUpdateGuide open={open} advance={advance} />,
  applePay: (guide) => <ApplePayGuide {...guide} />,
  // This guide and the two below call hooks, so they are components. PresentGuide calls an entry
  // as a plain function behind a condition, and a hook written right here would run in some
  // renders and not in others, which React forbids.
  userGuide: (guide) => <UserGuide {...guide} />,
  featrueGuide: (guide) => <FeatureGuide {...guide} />,
  cashHubGuide: (guide) => <CashHubGuide {...guide} />,
};

/**
 * The order in which the guides are mounted, not that of the steps, which follows from activeId.
 * An active id without an entry opens nothing.
 */
const guideIds = Object.keys(guides) as HomeGuideId[];

type HomeGuideLayerProps = HomeGuides &
  Omit<Guide, 'open' | 'advance'> & { scrollTo: (y: number, animated: boolean) => void };

/** Shows the step that is active. It makes room for the approval of a payment, and comes back. */
export function HomeGuideLayer({ activeId, advance, scrollTo, ...page }: HomeGuideLayerProps) {
  const isApproving = useSyncExternalStore(subscribeThreeDSActive, getThreeDSActive);
  const isStageSet = useGuideStage(activeId, { ...page.home, scrollTo });
  // With activeId at userGuide and an approval under way this is null, so the guide closes without
  // its step ending. Once the approval is over the same id opens again; if the guide was unmounted
  // meanwhile, it starts from its first state.
  const shownId = isApproving || !isStageSet ? null : activeId;
  return (
    <PageScroll value={scrollTo}>
      {guideIds.map((id) => (
        <PresentGuide
          key={id}
          id={id}
          open={id === shownId}
          advance={() => advance(id)}
          {...page}
        />
      ))}
    </PageScroll>
  );
}

/**
 * Presence is tracked for each guide by itself, so one can still be leaving while the next is
 * open. Unmounting drops the guide's local state, such as the step that it had reached.
 */
function PresentGuide({ id, ...guide }: Guide & { id: HomeGuideId }) {
  const isPresent = usePresence(guide.open, BOTTOM_SHEET_EXIT_MS);
  return isPresent && guides[id]?.(guide);
}

function UserGuide({ open, advance, home }: Guide) {
  const layout = useSyncExternalStore(home.layout.subscribe, home.layout.get);
  // The guide passes false to setOpen, but advance takes no argument: a call of any kind ends the
  // step.
  return <HomeNewUserGuide layout={layout} open={open} setOpen={advance} />;
}

function FeatureGuide({ open, advance, home }: Guide) {
  const layout = useSyncExternalStore(home.layout.subscribe, home.layout.get);
  const cellRects = useSyncExternalStore(home.cellRects.subscribe, home.cellRects.get);
  const isCashHubKnown = useAppSelector(({ global }) => global.homeCashHubGuideFlag === 1);
  const frame = useSafeAreaFrame();
  // The height of the bar counts in the free room below its content. With a frame from 0 to 800
  // and a bar of 83, that room is 83 - 49 = 34, and the content ends at 766.
  const tabContentBottomY = frame.y + frame.height - (useBottomTabBarHeight() - TAB_CONTENT_HEIGHT);
  return (
    <HomeNewFeatrueGuide
      layout={{ ...layout, tabContentBottomY }}
      cellRects={cellRects}
      hasNextGuide={!isCashHubKnown && cellRects.CashCentre !== undefined}
      open={open}
      setOpen={advance}
    />
  );
}

/** Of the tab bar, without the free room below. */
const TAB_CONTENT_HEIGHT = 49;

function CashHubGuide({ open, advance, home }: Guide) {
  const cellRects = useSyncExternalStore(home.cellRects.subscribe, home.cellRects.get);
  return <HomeCashHubGuide rect={cellRects.CashCentre} open={open} setOpen={advance} />;
}

function ApplePayGuide({ open, advance }: Guide) {
  // Runs for closing and for continuing alike, so either way the guide is marked in the store
  // before its step ends.
  const finish = () => {
    appStore.dispatch(globalSlice.actions.setHomeApplePayGuideFlag(1));
    advance();
  };
  const goOn = () => {
    finish();
    routeNavigate('QuickPass');
  };
  return <ApplePayGuideDialog visible={open} onContinue={goOn} onClose={finish} />;
}
