/*
 * Lets the user set up a dialog by presets, switches and text fields, then open it in two ways.
 * The panel state is the single source for both: the direct Dialog is drawn from it on each
 * render, while showViaProvider passes a snapshot of it to showDialog when pressed. Both ways
 * write the name of the last callback to one line on the page. The open flag and the tick belong
 * to the direct Dialog alone.
 */
import { useState } from 'react';
import { Button } from '@/kit/buttons/Button';
import { Image } from '@/kit/display/Image';
import { Dialog } from '@/kit/overlays/Dialog';
import { useDialog } from '@/kit/overlays/useDialog';
import { ControlCard } from '../controls/ControlCard';
import { PanelTexts } from '../controls/PanelTexts';
import { PanelToggles } from '../controls/PanelToggles';
import { PresetChips } from '../controls/PresetChips';
import { Contract } from '../frame/Contract';
import { GalleryBlock } from '../frame/GalleryBlock';
import { GalleryPage } from '../frame/GalleryPage';
import { Note } from '../frame/Note';
import { dialogExceptions, dialogSignature } from './dialogContract';
import { dialogSwitches, dialogTexts } from './dialogControls';
import { defaultPanel, paragraphsOf, presets, promptOf } from './dialogPanel';

export function DesignSystemDialog() {
  const [panel, setPanel] = useState(defaultPanel);
  const [isOpen, setOpen] = useState(false);
  // Kept out of the panel, so applying a preset, which replaces the panel, leaves the tick as it
  // was.
  const [isAgreed, setAgreed] = useState(false);
  // Empty until the first callback, which the page shows as a dash.
  const [lastCallback, setLastCallback] = useState('');
  const { showDialog } = useDialog();

  // Switched off, the title is undefined rather than empty, in both ways of opening.
  const title = panel.showTitle ? panel.title : undefined;
  const buttonLayout = panel.stack ? 'column' : 'row';
  // Following the link is merely recorded; unlike the handlers made by endWith, it leaves the
  // direct dialog open.
  const prompt = promptOf(panel, () => setLastCallback('prompt link'));

  // Called while rendering to make a handler; the state changes when that handler runs.
  // endWith('primary') notes "primary" and then closes the dialog.
  const endWith = (callback: string) => () => {
    setLastCallback(callback);
    setOpen(false);
  };

  // This way takes one text instead of a list, so ['First', 'Second'] becomes two paragraphs with
  // an empty line between them. The agreement carries a label without checked or onChange, and the
  // illustration is not passed at all, so its switch has no effect here. The switch for the second
  // button is turned round, because the option hides instead of shows.
  const showViaProvider = () =>
    showDialog({
      title,
      content: paragraphsOf(panel).join('\n\n'),
      confirmText: panel.primaryLabel,
      cancelText: panel.secondaryLabel,
      hideCancelText: !panel.showSecondary,
      showCloseButton: panel.showClose,
      closeOnOverlayClick: panel.closeOnOverlay,
      buttonLayout,
      agreement: panel.showAgreement ? { label: panel.agreementLabel } : undefined,
      prompt,
      // The prefix tells these two callbacks apart from "primary" and "secondary" of the direct
      // dialog.
      onOk: () => setLastCallback('provider · primary'),
      onCancel: () => setLastCallback('provider · secondary'),
    });

  return (
    <GalleryPage
      hasFields
      title="Dialog (src/components/src/Dialog)"
      note="宽 300，圆角 12，遮罩 background-scrim。高度抱内容，上限 340；装不下时自动升到 480，正文区滚动（没有开关）。28 高的 header 始终存在。插图位 80 × 80：上 4、下 16、左右 20，顶边距弹窗顶 32；用于授权和引导弹窗，不用于确认和删除弹窗。有插图时小弹窗上限是 440 而不是 340，大弹窗仍是 480。标题 heading-xs、正文 body-md，都居中。协议行：勾选框 16 + caption-md-400。按钮是 ButtonGroup，并排或叠放。提示行在底部居中。"
    >
      <GalleryBlock heading="预设(01 变体全量典型格)">
        <PresetChips presets={presets} defaults={defaultPanel} onApply={setPanel} />
      </GalleryBlock>
      <GalleryBlock heading="开关">
        <ControlCard>
          <PanelToggles rows={dialogSwitches} panel={panel} onChange={setPanel} />
        </ControlCard>
      </GalleryBlock>
      <GalleryBlock heading="文案">
        <ControlCard>
          <PanelTexts rows={dialogTexts} panel={panel} onChange={setPanel} />
        </ControlCard>
      </GalleryBlock>
      <GalleryBlock heading="触发">
        <Button variant="primary" size="lg" widthFull onPress={() => setOpen(true)}>
          Show(直用 Dialog 组件)
        </Button>
        <Button variant="secondary" size="lg" widthFull onPress={showViaProvider}>
          Show(useDialog 通道 · 现有调用点)
        </Button>
        <Note>{`最近一次回调:${lastCallback || '—'}`}</Note>
        <Note>
          走 useDialog 通道时，多段正文以空行拼成一段文字，协议的勾选状态由 provider 持有。
        </Note>
      </GalleryBlock>
      <Contract signature={dialogSignature} notesTitle="登记例外:" notes={dialogExceptions} />
      <Dialog
        isOpen={isOpen}
        onClose={endWith('close')}
        closeOnOverlayClick={panel.closeOnOverlay}
        title={title}
        showClose={panel.showClose}
        illustration={
          panel.showIllustration ? (
            <Image source={notificationPicture} placeholderContent={null} size="md" />
          ) : undefined
        }
        body={paragraphsOf(panel)}
        agreement={
          panel.showAgreement
            ? { label: panel.agreementLabel, checked: isAgreed, onChange: setAgreed }
            : undefined
        }
        primary={{ label: panel.primaryLabel, onPress: endWith('primary') }}
        secondary={
          panel.showSecondary
            ? { label: panel.secondaryLabel, onPress: endWith('secondary') }
            : undefined
        }
        buttonLayout={buttonLayout}
        prompt={prompt}
      />
    </GalleryPage>
  );
}

/**
 * The path is a literal because the bundler resolves assets at build time; it climbs four folders,
 * so moving this file means changing it.
 */
const notificationPicture = require('../../../../assets/home/notification_dialog.webp');
