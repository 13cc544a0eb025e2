/*
 * Draws the controls for the mocked enrolment on the home page. The two switches write through the
 * setters in enrollmentMock and read back from the store the home page offers, so they show what
 * really holds and not what was tapped. The remaining row works on the Redux store instead.
 */
import { useSyncExternalStore } from 'react';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import {
  getHomeEnrollMockNoCard,
  getHomeEnrollMockOn,
  subscribeHomeEnrollMock,
} from '@/features/three-ds/offers/enrollMock';
import { PanelGroup } from '../../panel/PanelGroup';
import { PanelHint } from '../../panel/PanelHint';
import { PanelRow } from '../../panel/PanelRow';
import { PanelSwitchRow } from '../../panel/PanelSwitchRow';
import { setHomeEnrollMockNoCard, setHomeEnrollMockOn } from '../enrollmentMock';
import { MOCK_OTP_OK } from '../mockOtp';

/** Has the home invite to approval by biometrics, and plays the server's side of setting it up. */
export function EnrollmentMock() {
  // Needed for the freeze record alone, which lives in the global slice. Switching the mock off
  // and on resets its own count of wrong codes, a separate thing.
  const dispatch = useAppDispatch();
  const isOn = useSyncExternalStore(subscribeHomeEnrollMock, getHomeEnrollMockOn);
  // Reads false while the mock is off, whatever was chosen. Switch this on first and it stays off;
  // switch the mock on afterwards and both come on, because the choice was remembered.
  const hasNoCard = useSyncExternalStore(subscribeHomeEnrollMock, getHomeEnrollMockNoCard);

  return (
    <>
      <PanelGroup title="3DS 首页开通引导" preserveCase>
        <PanelSwitchRow
          label="首页开通弹窗 mock（本机未开通时回首页必弹，不请求不计数）"
          value={isOn}
          onValueChange={setHomeEnrollMockOn}
        />
        <PanelSwitchRow
          label="模拟无卡（需先开上面的 mock；【开启】/【去开启】改走加卡页）"
          value={hasNoCard}
          onValueChange={setHomeEnrollMockNoCard}
        />
        <PanelRow
          label="↺ 清掉开通冻结记录（验证码错满 3 次后提示条会藏 24h）"
          onPress={() => dispatch(globalSlice.actions.setThreeDSEnrollFrozen(null))}
        />
      </PanelGroup>
      <PanelHint>
        打开后回首页就弹开通弹窗，排在 Kestra 邀约之后、隐私协议之前。本机已开通时不弹（例如刚用
        realBio 开通过），先用自测的③清掉。未开通时，快捷入口上方一直有提示条。
      </PanelHint>
      <PanelHint>
        {`有卡：点【开启】/【去开启】弹手机号验证码层。输 ${MOCK_OTP_OK} 通过，提示成功，弹窗关闭；错满 3 次冻结，再点开启直接提示冻结，关开一次 mock 即解除，提示条按冻结记录藏 24h，用上面第三行清掉。mock 不请求后端，也不写凭证，所以成功后提示条还在。`}
      </PanelHint>
      <PanelHint>
        {`模拟无卡：点开启进加卡页，并提示先加卡。卡号格式对、勾选协议后确认，弹同一个验证码层。输 ${MOCK_OTP_OK} 进生物验证开通成功页；错满 3 次回加卡页并提示失败。不会真的绑卡。`}
      </PanelHint>
    </>
  );
}
