import {
  getThreeDSController,
  type OpenChallengeResult,
} from '@/features/three-ds/offers/getThreeDSController';
import { showSystemAlert } from '@/platform/systemAlert';

/** Why the sheet doesn't show, where the result by itself doesn't tell. */
const EXPLANATIONS: Partial<Record<OpenChallengeResult, string>> = {
  busy: '另一笔在途（status 非 idle 或弹层开着），先点「重置」',
  already_open: '这笔已经开着',
  dismissed: '这笔被手动关过，回前台不再自动弹',
  auth: '拉详情返回 401（登录已失效）。这笔已记住，登录成功后自动弹。mock 下只有 auth401 场景会这样，或者没选场景、连了真实后端；是哪一种，看开发日志「debug open tap」那行的 scenario',
  error: '拉详情失败，弹层应已开着显示错误可重试',
};

/** Opens a mock challenge, and says so when its sheet doesn't come up. */
export async function openOnBench(challengeId: string): Promise<void> {
  const result = await getThreeDSController().openChallenge(challengeId, 'push');
  console.info('[3ds] debug open', { id: challengeId, result });
  if (result === 'opened' || result === 'settled') return;
  showSystemAlert('3DS 弹框没弹', `${result}：${EXPLANATIONS[result] ?? ''}`);
}
