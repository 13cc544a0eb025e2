/*
 * Draws the self-test as five numbered rows and a sixth for the outcome. A tap runs one step of
 * useCredentialSelfTest, and the steps share a single result, so a new outcome takes the place of
 * the one before it. The steps prove something only in the order given in the hint.
 */
import { PanelGroup } from '../../panel/PanelGroup';
import { PanelHint } from '../../panel/PanelHint';
import { PanelRow } from '../../panel/PanelRow';
import { useCredentialSelfTest } from './useCredentialSelfTest';

/** Tries whether the credentials on this device stand by themselves: clearing one leaves the others. */
export function CredentialSelfTest() {
  // The handlers need no catch here: a step that fails puts its failure in result.
  const { result, write, read, clearThreeDS, probeLogin, probePayment } = useCredentialSelfTest();
  return (
    <>
      <PanelGroup title="3DS 独立凭证自测（真机）" preserveCase>
        <PanelRow label="① 写入 THREEDS_TOKEN（起系统生物）" onPress={write} />
        <PanelRow label="② 读取 THREEDS_TOKEN（起系统生物）" onPress={read} />
        <PanelRow label="③ 清除 3DS 凭证 + 开通标记（回到未开通）" onPress={clearThreeDS} />
        <PanelRow label="④ 探针·读登录凭证（证明未被③误伤）" onPress={probeLogin} />
        <PanelRow label="⑤ 探针·读支付凭证（证明未被③误伤）" onPress={probePayment} />
        <PanelRow label="结果" value={result} valueLines={4} />
      </PanelGroup>
      <PanelHint>
        三个凭证互不影响的测法：①写入 → ②读取（应成功，值相同）→ ③清除 → ④⑤（应仍成功）→
        再②（应失败，DATA_NOT_FOUND）。走真机的原生生物模块，与 mock 场景无关。
      </PanelHint>
      <PanelHint>①会盖掉本机原有的 3DS 凭证，本机随即算未开通，测完需重新开通。</PanelHint>
    </>
  );
}
