/*
 * Shows flags from the store and lets development builds change them. A row gets its value from a
 * selector and, if it can be changed, a finished action; a tap dispatches that action and the
 * selector brings the new value back. The two switches at the top work through their own setters,
 * whatever the build.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { ENV } from '@/engine/environment/env';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { setPasswordCopyAllowed, usePasswordCopyAllowed } from '@/kit/inputs/passwordCopyGate';
import { setDebugInfoVisible, useDebugInfoVisible } from '../accounts/debugInfoVisible';
import { PanelGroup } from '../panel/PanelGroup';
import { PanelHint } from '../panel/PanelHint';
import { PanelRow } from '../panel/PanelRow';
import { PanelSwitchRow } from '../panel/PanelSwitchRow';

/**
 * The guide actions below are made once, with fixed values, so a second tap on the same row writes
 * the same value again. The names beside them index the global slice and must match its fields.
 */
const { actions } = globalSlice;

/** Each by its name in the store, with what a tap does to it. */
const guideFlags = [
  ['无卡用户引导页', 'homeNewUserGuideFlag', actions.setHomeNewUserGuideFlag(0)],
  ['有卡用户引导页', 'homeNewFeatrueGuideFlag', actions.setHomeNewFeatrueGuideFlag(0)],
  ['现金中心引导', 'homeCashHubGuideFlag', actions.setHomeCashHubGuideFlag(0)],
  ['Apple Pay 引导页', 'homeApplePayGuideFlag', actions.setHomeApplePayGuideFlag(0)],
  ['home 多币种引导页', 'homeCurrencyGuideFlag', actions.setHomeCurrencyGuideFlag(1)],
  [
    'tessary 首次打开引导页',
    'tessaryFirstOpenGuideFlag',
    actions.setTessaryFirstOpenGuideFlag(true),
  ],
  ['tessary 多币种引导页', 'tessaryCurrencyGuideFlag', actions.setTessaryCurrencyGuideFlag(1)],
] as const;

/** What the application remembers of its guides and of the customer's currencies. */
export function FlagsSection() {
  // Takes the whole slice, since the rows look up their flags by name. Any change in it renders
  // the section again.
  const flags = useAppSelector(({ global }) => global);
  // This flag and the next live in other slices and are passed on without an action, so their rows
  // only show.
  const isCardOffered = useAppSelector(({ cardApply }) => cardApply.isApplyMasterCardFlag);
  const isBiometryOffered = useAppSelector(({ user }) => user.doneBioFaceGuide);

  // The two hooks called among the props below must run at every render, so their group can't be
  // made conditional as it stands. The currency actions are built anew each time from the value
  // shown: `multiCurrencyFlag` goes from 2 to 0, then to 1, then back to 0, and `onlyUSDCurrency`
  // is simply reversed.
  return (
    <>
      <PanelGroup title="Debug UI">
        <PanelSwitchRow
          label="登录页测试账号回填 DebugInfo"
          value={useDebugInfoVisible()}
          onValueChange={setDebugInfoVisible}
        />
        <PanelSwitchRow
          label="密码框允许长按复制/粘贴（默认关，同线上）"
          value={usePasswordCopyAllowed()}
          onValueChange={setPasswordCopyAllowed}
        />
      </PanelGroup>
      <PanelHint>Tap to reset/toggle. Editable in development builds only.</PanelHint>
      <PanelGroup title="Guide flags">
        {guideFlags.map(([title, flag, change]) => (
          <FlagRow key={flag} label={`${title} ${flag}`} value={flags[flag]} change={change} />
        ))}
      </PanelGroup>
      <PanelGroup title="Currency flags">
        <FlagRow
          label="是否多币种 multiCurrencyFlag"
          value={flags.multiCurrencyFlag}
          change={actions.setMultiCurrencyFlag(flags.multiCurrencyFlag === 0 ? 1 : 0)}
        />
        <FlagRow
          label="是否只有美金 onlyUSDCurrency"
          value={flags.onlyUSDCurrency}
          change={actions.setOnlyUSDCurrency(!flags.onlyUSDCurrency)}
        />
      </PanelGroup>
      <PanelGroup title="Read-only">
        <FlagRow label="是否弹 Master 卡推荐 isApplyMasterCardFlag" value={isCardOffered} />
        <FlagRow label="是否弹生物登录 doneBioFaceGuide" value={isBiometryOffered} />
      </PanelGroup>
    </>
  );
}

type FlagRowProps = {
  label: string;
  value: number | boolean;
  /** What a tap does, in builds under development. */
  change?: UnknownAction;
};

/**
 * The value is turned into text because PanelRow takes only strings, and so 0 and false show as
 * '0' and 'false'. Without a handler PanelRow disables the press.
 */
function FlagRow({ label, value, change }: FlagRowProps) {
  // Both are needed: an action to dispatch and a development build. The mode is read at each
  // render but not subscribed to, so a change of it shows only with the next render.
  const isEditable = change !== undefined && ENV.nodeEnv === 'development';
  return (
    <PanelRow
      label={label}
      value={String(value)}
      onPress={isEditable ? () => appStore.dispatch(change) : undefined}
    />
  );
}
