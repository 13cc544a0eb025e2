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

const {
  setHomeNewUserGuideFlag,
  setHomeNewFeatrueGuideFlag,
  setHomeCashHubGuideFlag,
  setHomeApplePayGuideFlag,
  setHomeCurrencyGuideFlag,
  setTessaryFirstOpenGuideFlag,
  setTessaryCurrencyGuideFlag,
  setMultiCurrencyFlag,
  setOnlyUSDCurrency,
} = globalSlice.actions;

/** What the application remembers of its guides and of the customer's currencies. */
export function FlagsSection() {
  const flags = useAppSelector(({ global }) => global);
  const isCardOffered = useAppSelector(({ cardApply }) => cardApply.isApplyMasterCardFlag);
  const isBiometryOffered = useAppSelector(({ user }) => user.doneBioFaceGuide);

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
        <FlagRow
          label="无卡用户引导页 homeNewUserGuideFlag"
          value={flags.homeNewUserGuideFlag}
          change={setHomeNewUserGuideFlag(0)}
        />
        <FlagRow
          label="有卡用户引导页 homeNewFeatrueGuideFlag"
          value={flags.homeNewFeatrueGuideFlag}
          change={setHomeNewFeatrueGuideFlag(0)}
        />
        <FlagRow
          label="现金中心引导 homeCashHubGuideFlag"
          value={flags.homeCashHubGuideFlag}
          change={setHomeCashHubGuideFlag(0)}
        />
        <FlagRow
          label="Apple Pay 引导页 homeApplePayGuideFlag"
          value={flags.homeApplePayGuideFlag}
          change={setHomeApplePayGuideFlag(0)}
        />
        <FlagRow
          label="home 多币种引导页 homeCurrencyGuideFlag"
          value={flags.homeCurrencyGuideFlag}
          change={setHomeCurrencyGuideFlag(1)}
        />
        <FlagRow
          label="tessary 首次打开引导页 tessaryFirstOpenGuideFlag"
          value={flags.tessaryFirstOpenGuideFlag}
          change={setTessaryFirstOpenGuideFlag(true)}
        />
        <FlagRow
          label="tessary 多币种引导页 tessaryCurrencyGuideFlag"
          value={flags.tessaryCurrencyGuideFlag}
          change={setTessaryCurrencyGuideFlag(1)}
        />
      </PanelGroup>
      <PanelGroup title="Currency flags">
        <FlagRow
          label="是否多币种 multiCurrencyFlag"
          value={flags.multiCurrencyFlag}
          change={setMultiCurrencyFlag(flags.multiCurrencyFlag === 0 ? 1 : 0)}
        />
        <FlagRow
          label="是否只有美金 onlyUSDCurrency"
          value={flags.onlyUSDCurrency}
          change={setOnlyUSDCurrency(!flags.onlyUSDCurrency)}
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

function FlagRow({ label, value, change }: FlagRowProps) {
  const isEditable = change !== undefined && ENV.nodeEnv === 'development';
  return (
    <PanelRow
      label={label}
      value={String(value)}
      onPress={isEditable ? () => appStore.dispatch(change) : undefined}
    />
  );
}
