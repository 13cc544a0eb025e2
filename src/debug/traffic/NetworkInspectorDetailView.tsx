/*
 * Shows one captured record and offers to copy, share or mute it. The record is the one passed in
 * or else the store's current one with that id, so an open view follows a request to its end. Two
 * switches, raw and wire, are joined into one view object that goes both to the displayed sections
 * and to the copy actions, which keeps copies in step with the screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { InspectorRecord } from '@/engine/inspector/inspectorStore';
import { useToast } from '@/kit/overlays/useToast';
import { Heading } from '@/kit/text/Heading';
import { Text } from '@/kit/text/Text';
import { copyText } from '@/platform/clipboard';
import { shareText } from '@/platform/share';
import { ActionButton } from './ActionButton';
import {
  buildCurl,
  buildText,
  hasWireData,
  type RecordView,
  recordSections,
  responseText,
} from './copyTexts';
import { isMuted, muteUrl, unmuteUrl } from './mutedPaths';
import { recordColor, recordTag, recordTitle, redactUrl, timeStr } from './recordTexts';
import { useInspectorRecords, useMutedPaths } from './useInspectorRecords';

type NetworkInspectorDetailViewProps = {
  id: string;
  /** Shown in place of what the store holds now. */
  record?: InspectorRecord;
  onBack?: () => void;
};

/** One record. Its sensitive fields stay hidden until they are asked for. */
export function NetworkInspectorDetailView({ id, record }: NetworkInspectorDetailViewProps) {
  // Called even when a record is passed in, since hooks may not be skipped between renders.
  const records = useInspectorRecords();
  // A record from the caller wins, so it stays as given even after the store has changed or
  // dropped that id.
  const shown = record ?? records.find((other) => other.id === id);
  if (!shown) {
    return (
      <Text variant="body-md" color="text-ter" textAlign="center" style={styles.gone}>
        记录已不存在（环形缓冲已滚动淘汰，或已清空）
      </Text>
    );
  }
  return <Detail record={shown} />;
}

function Detail({ record }: { record: InspectorRecord }) {
  // Starts as false with each mount, so a record that is closed and opened again is redacted
  // again.
  const [isRaw, setRaw] = useState(false);
  const [wantsWire, setWantsWire] = useState(false);
  const hasWire = hasWireData(record);
  // The wish for wire data is kept apart from whether there is some. Without such data the view
  // falls back to plain, whatever was pressed before.
  const view = { isRaw, isWire: wantsWire && hasWire };
  const { kind, startTime, source, durationMs, screen, url } = record;

  // A duration of 1234 reads 1234ms beside the time and, unless the record is a track event,
  // 1.2340 s in a section of its own. Section labels serve as React keys, so recordSections must
  // not give two sections of a record the same label.
  return (
    <View style={styles.page}>
      <View style={styles.line}>
        <Heading variant="heading-xxs" numberOfLines={4} style={styles.title}>
          {recordTitle(record)}
        </Heading>
        <Text variant="heading-xxs" color={recordColor(record)}>
          {recordTag(record)}
        </Text>
      </View>
      <Text variant="body-sm" color="text-ter">
        {timeStr(startTime)}
        {'  '}
        <Text variant="body-sm" color={source === 'H5' ? 'text-link' : 'text-ter'}>
          {source}
        </Text>
        {durationMs !== undefined && `  ${durationMs}ms`}
        {screen !== '' && `  @${screen}`}
      </Text>
      <View style={styles.actions}>
        <ActionButton label={isRaw ? '🙈 隐藏' : '👁 显示原始'} onPress={() => setRaw(!isRaw)} />
        {hasWire && (
          <ActionButton
            label={view.isWire ? '🔓 看明文' : '🔒 看密文'}
            onPress={() => setWantsWire(!wantsWire)}
          />
        )}
        <CopyActions record={record} view={view} />
        {kind !== 'track' && <MuteAction url={url} />}
      </View>
      {kind !== 'track' && <Section label="URL" text={isRaw ? url || '-' : redactUrl(url)} />}
      {kind !== 'track' && durationMs !== undefined && (
        <Section label="TOTAL TIME" text={`${(durationMs / 1000).toFixed(4)} s`} />
      )}
      {recordSections(record, view).map((section) => (
        <Section key={section.label} {...section} />
      ))}
    </View>
  );
}

type CopyActionsProps = { record: InspectorRecord; view: RecordView };

/** Copies hold what the view shows. */
function CopyActions({ record, view }: CopyActionsProps) {
  const toast = useToast();
  const { isRaw, isWire } = view;
  const { kind, url, responseData } = record;
  // Lets the toast tell whether the copied text still holds sensitive fields.
  const secrecy = isRaw ? '（含原始敏感字段）' : '（已脱敏）';

  // The toast waits for the clipboard's answer, so a refused copy is not announced as a success.
  const copy = (text: string, success: string) => {
    copyText(text).then(
      () => toast.show(success),
      () => toast.show('复制失败，请重试'),
    );
  };
  const copyUrl = () => {
    const address = isRaw ? url : redactUrl(url);
    // With an undefined or empty address nothing is copied and no toast appears.
    if (address) copy(address, `URL 已复制${isRaw ? '（含原始 query）' : '（已脱敏）'}`);
  };

  // The test against null leaves out null and undefined, yet keeps answers such as 0, false or an
  // empty string. buildCurl gets the record without the view and so can't follow the switches,
  // which is why its button waits for the raw view. A share that fails or is refused ends without
  // a message.
  return (
    <>
      <ActionButton
        label="📋 复制全部"
        onPress={() => copy(buildText(record, view), `已复制${secrecy}`)}
      />
      {kind !== 'track' && responseData != null && (
        <ActionButton
          label="📥 复制响应"
          onPress={() =>
            copy(responseText(record, view), isWire ? '响应密文已复制' : `响应已复制${secrecy}`)
          }
        />
      )}
      {kind !== 'track' && <ActionButton label="🔗 复制 URL" onPress={copyUrl} />}
      <ActionButton
        label="🔗 分享"
        onPress={() => void shareText(buildText(record, view)).catch(() => {})}
      />
      {kind === 'http' && isRaw && (
        <ActionButton
          label="📋 复制 cURL"
          onPress={() => copy(buildCurl(record), 'cURL 已复制（含原始参数）')}
        />
      )}
    </>
  );
}

function MuteAction({ url = '' }: { url?: string }) {
  const toast = useToast();
  // Passing the hook's list subscribes the button, so its label also changes when the address is
  // muted or restored elsewhere.
  const isHidden = isMuted(url, useMutedPaths());

  // isHidden dates from the last render, while isMuted without a list is asked again after the
  // change. Equal values mean that the call had no effect: for an address without a path both are
  // false, and the toast is skipped.
  const toggle = () => {
    if (isHidden) unmuteUrl(url);
    else muteUrl(url);
    // An address without a path can't be muted.
    if (isMuted(url) === isHidden) return;
    // isHidden still tells the state before the press, so true means that the address has just
    // been restored.
    toast.show(isHidden ? '已恢复显示' : '已屏蔽该接口(不影响真实请求)');
  };
  return <ActionButton label={isHidden ? '🔔 恢复显示' : '🔕 屏蔽'} onPress={toggle} />;
}

function Section({ label, text }: { label: string; text: string }) {
  // The text is selectable, so a part of it can be taken by hand.
  return (
    <View style={styles.section}>
      <Text variant="caption-md-500" color="text-ter">
        {label}
      </Text>
      <View style={styles.box}>
        <Text variant="body-sm" fontFamily="monospace" selectable>
          {text}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  gone: { paddingVertical: 48 },
  page: { gap: 12, paddingVertical: 12 },
  line: { flexDirection: 'row', gap: 8 },
  title: { flex: 1 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  section: { gap: 4 },
  box: { padding: 8, borderRadius: radius.xs, backgroundColor: colors.surface.default },
});
