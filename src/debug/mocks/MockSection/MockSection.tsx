/*
 * Shows either a top page with the state of each mock or one of three tool pages, chosen by a
 * single key held in MockSection. Opening a row sets the key; the row with the arrow and the
 * panel's back both clear it. The mocks themselves live in outside stores, so their state outlasts
 * the pages, and the top page reads it afresh when it comes back.
 */
import { type ComponentType, useState, useSyncExternalStore } from 'react';
import { subscribeKestraInviteMock } from '@/features/home/offers/kestraInviteMock';
import {
  getHomeEnrollMockNoCard,
  getHomeEnrollMockOn,
  subscribeHomeEnrollMock,
} from '@/features/three-ds/offers/enrollMock';
import type { DebugToolProps } from '../../centre/DebugTool';
import { useStepBack } from '../../centre/useStepBack';
import { PanelGroup } from '../../panel/PanelGroup';
import { PanelHint } from '../../panel/PanelHint';
import { PanelRow } from '../../panel/PanelRow';
import { PanelSwitchRow } from '../../panel/PanelSwitchRow';
import { getKestraInviteMockOn, setKestraInviteMockOn } from '../kestraInviteMock';
import { getThreeDSMock, subscribeThreeDSMock } from '../threeDSMock';
import { CredentialSelfTest } from './CredentialSelfTest';
import { EnrollmentMock } from './EnrollmentMock';
import { ScenarioBench } from './ScenarioBench';

type MockSectionProps = Pick<DebugToolProps, 'onNavigate' | 'onClose' | 'onBackHandlerChange'>;

/**
 * Used twice: for the row that opens a page and for the heading that leads back, so the labels
 * can't drift apart. Pages get no onBackHandlerChange, since the section alone answers the back.
 */
const PAGES = {
  scenario: { label: '3DS 支付验证（场景台）', Page: ScenarioBench },
  enroll: { label: '3DS 首页开通引导 mock', Page: EnrollmentMock },
  selfTest: { label: '3DS 独立凭证自测（真机）', Page: CredentialSelfTest },
} satisfies Record<
  string,
  { label: string; Page: ComponentType<Omit<MockSectionProps, 'onBackHandlerChange'>> }
>;

type PageKey = keyof typeof PAGES;

/** What plays a part of the server inside the application, and what tries this device's credentials. */
export function MockSection({ onNavigate, onClose, onBackHandlerChange }: MockSectionProps) {
  const [pageKey, setPageKey] = useState<PageKey | null>(null);
  // On the top page pageKey is null and so is the handler, which leaves the back to the panel.
  // With a page open, one step back returns here.
  useStepBack(onBackHandlerChange, pageKey && (() => setPageKey(null)));

  if (!pageKey) return <TopPage onOpen={setPageKey} />;
  const { label, Page } = PAGES[pageKey];
  return (
    <>
      <PanelRow label={`‹ ${label}`} value="" onPress={() => setPageKey(null)} />
      <Page onNavigate={onNavigate} onClose={onClose} />
    </>
  );
}

/**
 * A component of its own, so these subscriptions end while a tool page is open.
 */
function TopPage({ onOpen }: { onOpen: (page: PageKey) => void }) {
  const isInviteMocked = useSyncExternalStore(subscribeKestraInviteMock, getKestraInviteMockOn);
  const scenario = useSyncExternalStore(subscribeThreeDSMock, getThreeDSMock);
  // Two flags are folded into one string on purpose: React compares snapshots by identity, and a
  // new object from each call would make it render without end.
  const enrollment = useSyncExternalStore(subscribeHomeEnrollMock, describeEnrollMock);

  return (
    <>
      <PanelHint>Mock data bypasses the API. Turn it off to hit the real backend again.</PanelHint>
      <PanelGroup title="Kestra 卡增发邀约弹框" preserveCase>
        <PanelSwitchRow
          label="启用邀约弹层 mock（司机，两份协议）"
          value={isInviteMocked}
          onValueChange={setKestraInviteMockOn}
        />
      </PanelGroup>
      <PanelHint>
        切换后回到首页，邀约弹层会重新弹出，排在首页队列最前。mock
        固定为司机版，点「立即申请」不记录也不提交，直接进成功页。
      </PanelHint>
      <PanelGroup title="3DS">
        <PanelRow
          label={PAGES.scenario.label}
          value={scenario ?? '未选（连真实后端）'}
          chevron
          onPress={() => onOpen('scenario')}
        />
        <PanelRow
          label={PAGES.enroll.label}
          value={enrollment}
          chevron
          onPress={() => onOpen('enroll')}
        />
        <PanelRow label={PAGES.selfTest.label} chevron onPress={() => onOpen('selfTest')} />
      </PanelGroup>
    </>
  );
}

/**
 * Looks at the main switch first, so the lack of a card is mentioned only while the mock is on.
 */
function describeEnrollMock(): string {
  if (!getHomeEnrollMockOn()) return '关';
  return getHomeEnrollMockNoCard() ? '开 · 模拟无卡' : '开';
}
