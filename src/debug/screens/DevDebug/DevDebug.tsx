/*
 * Lays out a page of cards: the environment, two groups of tool buttons and the system's
 * constants. Each tool is a function under the text of its button, and ToolsCard turns such a
 * record into buttons. The tools tell of their results by toast or console, and the page keeps no
 * state of its own.
 */
import { useNavigation } from '@react-navigation/native';
import { clearDictCache } from '@/engine/dictionary/dictionaryFile';
import { registerForPushNotificationsAsync } from '@/engine/push/pushRegistration';
import { TokenService } from '@/engine/session/TokenService';
import { useLogUpload } from '@/features/profile/offers/useLogUpload';
import { useLocalization, useSubmit } from '@/hooks';
import { Button } from '@/kit/buttons/Button';
import { SettingsPage } from '@/kit/layout/SettingsPage';
import { useToast } from '@/kit/overlays/useToast';
import { operatingSystem } from '@/platform/operatingSystem';
import { installUpdate } from '../../app-info/installUpdate';
import { DeveloperCard } from './DeveloperCard';
import { Dump } from './Dump';
import { EnvironmentCard } from './EnvironmentCard';

/**
 * Read once when the module loads, as these don't change while the application runs.
 */
const { name, version, constants } = operatingSystem;

/**
 * The words for each stage of an update, handed to `installUpdate` together with the toast that
 * shows them.
 */
const updateTexts = {
  checking: 'Checking for updates...',
  upToDate: 'No update available',
  downloading: 'Downloading update...',
  restarting: 'Restarting app...',
  // A failure is shown by its reason alone, with nothing added.
  failed: (reason: string) => reason,
};

/** What a test build runs on, and a few tools that the application itself has no place for. */
export function DevDebug() {
  const { navigate } = useNavigation();
  const { changeLanguage } = useLocalization();
  const toast = useToast();
  const uploadLogs = useLogUpload();
  const { submit: checkForUpdates } = useSubmit(() => installUpdate(toast.show, updateTexts));

  // Failures end here, because ToolsCard drops the promise that a tool returns and a rejection
  // would go unhandled. They show no toast, only a warning in the console.
  const clearDictionary = async () => {
    try {
      await clearDictCache();
      toast.show({ title: '字典缓存已清除，重启 App 即可测试冷启动（bundle → 全量拉取）' });
    } catch (failure) {
      console.warn('[DevDebug] the dictionary was not cleared', failure);
    }
  };

  // Catches for the same reason: nobody waits for the promise behind a button.
  const registerForPushes = () =>
    registerForPushNotificationsAsync().catch((failure) =>
      console.warn('[DevDebug] no pushes', failure),
    );

  return (
    <SettingsPage>
      <EnvironmentCard />
      <ToolsCard
        tools={{
          'Design System': () => navigate('DesignSystemTokens'),
          'check updata': checkForUpdates,
          'Language to en': () => changeLanguage('en'),
          'Language to zh': () => changeLanguage('zh'),
          // The instance is fetched at the press and the method called on it, so `this` stays
          // bound. Passed on bare, the method would lose it.
          Logout: () => TokenService.getInstance().removeToken(),
        }}
      />
      <ToolsCard
        tools={{
          'Upload Logs': uploadLogs,
          清除字典缓存: clearDictionary,
          推送: registerForPushes,
        }}
      />
      <DeveloperCard title="Constants">
        <Dump text={JSON.stringify(constants)} />
        <Dump text={`Current System: ${name}-${version}`} />
      </DeveloperCard>
    </SettingsPage>
  );
}

/** Actions by the text of their buttons. */
function ToolsCard({ tools }: { tools: Record<string, () => void> }) {
  // The label is also the React key, so it must be unique within a card. Buttons follow the order
  // in which the record was written, which holds as long as no label is a whole number, since
  // JavaScript puts such keys first.
  return (
    <DeveloperCard title="Functions">
      {Object.entries(tools).map(([label, run]) => (
        <Button key={label} variant="text" onPress={run}>
          {label}
        </Button>
      ))}
    </DeveloperCard>
  );
}
