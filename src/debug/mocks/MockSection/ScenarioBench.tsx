/*
 * Lets a tester pick one scenario of the mock back end and then set off a challenge, a push, the
 * list of payments or a return to the foreground. The armed scenario lives in the threeDSMock
 * store, not here, so it stays when the panel closes. Actions that show something over the
 * application go through runOverApplication, while picking, resetting and copying leave the panel
 * open. PresentState shows what the flow itself thinks, which tells whether a new challenge can
 * come up.
 */
import dayjs from 'dayjs';
import { useState, useSyncExternalStore } from 'react';
import { runAfterDebugPanelClosed } from '@/engine/inspector/debugPanelOpen';
import { appStore } from '@/engine/store/appStore';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { handleThreeDSPush, THREEDS_PUSH_TYPE } from '@/features/three-ds/offers/challengePush';
import { getThreeDSController } from '@/features/three-ds/offers/getThreeDSController';
import { peekPending3ds, subscribePending3ds } from '@/features/three-ds/offers/parkedChallenge';
import { getThreeDSActive, subscribeThreeDSActive } from '@/features/three-ds/offers/sheetState';
import type { DebugToolProps } from '../../centre/DebugTool';
import { PanelGroup } from '../../panel/PanelGroup';
import { PanelHint } from '../../panel/PanelHint';
import { PanelRow } from '../../panel/PanelRow';
import { MOCK_OTP_OK } from '../mockOtp';
import { newMockChallengeId, resetThreeDSMockRun } from '../mockRun';
import { THREEDS_MOCK_SCENARIOS } from '../scenarios';
import { getThreeDSMock, setThreeDSMock, subscribeThreeDSMock } from '../threeDSMock';
import { copyPushToken } from './copyPushToken';
import { openOnBench } from './openOnBench';

type ScenarioBenchProps = Pick<DebugToolProps, 'onNavigate' | 'onClose'>;

/** Arms a scenario of the mock back end, and plays what sets one off outside the tests. */
export function ScenarioBench({ onNavigate, onClose }: ScenarioBenchProps) {
  // Null means that none is chosen and the real back end answers. Tapping a row arms it in place
  // of the one before; tapping the armed row sets null again.
  const armed = useSyncExternalStore(subscribeThreeDSMock, getThreeDSMock);
  const [resetStamp, setResetStamp] = useState<string>();
  const [tokenStatus, setTokenStatus] = useState<string>();

  // Asks the panel to close first and hands over the action to run once it has gone. By then this
  // page may be unmounted, so an action should not count on its state or set it.
  const runOverApplication = (action: () => unknown) => {
    onClose();
    runAfterDebugPanelClosed(action);
  };

  const open = () => {
    // Logged ahead of the check, so a tap with nothing armed leaves a trace as well. The
    // explanation for an auth result in openOnBench sends the reader to this line by its text, so
    // the two have to change together.
    console.info('[3ds] debug open tap', { scenario: armed });
    if (!armed) return;
    // A new id for each tap, made before the panel closes, so a challenge dismissed earlier
    // doesn't stand in the way of this one.
    const challengeId = newMockChallengeId();
    runOverApplication(() => openOnBench(challengeId));
  };

  const reset = () => {
    // Read straight from the store at the tap, and before onLogout, so the log shows the state
    // that was reset and not the one after it.
    const { status } = appStore.getState().threeDS;
    console.info('[3ds] debug reset tap', { status, sheetOpen: getThreeDSActive() });
    // Borrows the path for signing out to drop the challenge in hand; the records of the mock are
    // cleared after it. The stamp comes last, so it appears only if neither call threw.
    getThreeDSController().onLogout();
    resetThreeDSMockRun();
    setResetStamp(`已重置 ${dayjs().format('HH:mm:ss')}`);
  };

  // Unlike open, this doesn't ask for an armed scenario: with none chosen, the arriving push ends
  // up with pendingNoBio armed. Signed out, the challenge is parked until the sign-in.
  const simulatePush = () => {
    const data = { type: THREEDS_PUSH_TYPE, challengeId: newMockChallengeId() };
    runOverApplication(() => handleThreeDSPush(data, { entry: 'push' }));
  };

  return (
    <>
      <PanelGroup title="3DS 支付验证（场景台）" preserveCase>
        {THREEDS_MOCK_SCENARIOS.map(({ key, label }) => (
          <PanelRow
            key={key}
            label={label}
            active={key === armed}
            value={key === armed ? '✓' : undefined}
            chevron={false}
            onPress={() => setThreeDSMock(key === armed ? null : key)}
          />
        ))}
        <PanelRow label="▶ 弹出 3DS 弹框（按上面选中的场景，未登录也行）" onPress={open} />
        <PanelRow
          label="↺ 重置（清掉当前这笔和关过的记录，从头开始）"
          value={resetStamp}
          onPress={reset}
        />
        <PresentState />
        <PanelRow
          label="▶ 看「交易验证」列表（含十种状态卡片，未登录也行）"
          onPress={() => runOverApplication(() => onNavigate('DevThreeDSVerification'))}
        />
        <PanelRow
          label="▶ 模拟收到 3DS 推送（已登录直接弹；未登录先记住，登录后弹）"
          onPress={simulatePush}
        />
        <PanelRow
          label="复制本机推送 token（真机发测试推送用）"
          value={tokenStatus}
          onPress={() => void copyPushToken().then(setTokenStatus)}
        />
        <PanelRow
          label="▶ 模拟 App 切回前台（查有没有待确认的交易）"
          onPress={() => runOverApplication(() => getThreeDSController().pullPending('manual'))}
        />
      </PanelGroup>
      <PanelHint>
        {`先选场景，再点「▶ 弹出」；已有弹层时先关掉，再开下一笔。弹出前状态应为 idle / 弹层关，「登录后弹」有值表示推送已收到、在等登录。验证码层输 ${MOCK_OTP_OK} 通过，错满 3 次进失败页；指纹不弹系统提示，1.2 秒后算通过。再点一次选中的场景就取消，App 重新连真实后端。`}
      </PanelHint>
    </>
  );
}

/**
 * Kept apart from the bench so that a change of status redraws this row and not the whole list. At
 * rest it reads "idle / 弹层关 / 登录后弹: 无", the last part giving way to an id once a push is parked.
 */
function PresentState() {
  const status = useAppSelector(({ threeDS }) => threeDS.status);
  const isSheetOpen = useSyncExternalStore(subscribeThreeDSActive, getThreeDSActive);
  const parked = useSyncExternalStore(subscribePending3ds, peekPending3ds);
  return (
    <PanelRow
      label="当前状态（弹出前应为 idle / 弹层关；「登录后弹」有值 = 推送已收到在等登录）"
      value={`${status} / 弹层${isSheetOpen ? '开' : '关'} / 登录后弹: ${parked?.challengeId ?? '无'}`}
      valueLines={2}
    />
  );
}
