import { type FSWatcher, readdirSync, statSync, watch } from 'node:fs';
import { join } from 'node:path';

const SETTLING_MS = 200;

/**
 * Tells when a file in the folder, or below it, was added, removed or written.
 *
 * Watches every folder by itself: told to watch all that is below one, Node.js loses files on Linux that
 * others took the place of, as a change of branch and some editors do. Windows also reports files that
 * were only read, so their times of writing decide.
 */
export function followChanges(folder: string, onChange: () => void): () => void {
  let watchers: FSWatcher[] = [];
  let timer: NodeJS.Timeout | undefined;
  let known = '';
  const settle = () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      const before = known;
      stop();
      begin();
      if (known !== before) onChange();
    }, SETTLING_MS);
  };
  const begin = () => {
    const entries = readdirSync(folder, { withFileTypes: true, recursive: true });
    const pathOf = (entry: (typeof entries)[number]) => join(entry.parentPath, entry.name);
    const folders = entries.filter((entry) => entry.isDirectory()).map(pathOf);
    const files = entries.filter((entry) => entry.isFile()).map(pathOf);
    watchers = [folder, ...folders].map((each) => watch(each, settle));
    // An editor's own files may be gone again by now.
    const writtenAt = (file: string) => statSync(file, { throwIfNoEntry: false })?.mtimeMs;
    known = files.map((file) => `${file} ${writtenAt(file)}`).join('\n');
  };
  const stop = () => {
    clearTimeout(timer);
    for (const watcher of watchers) watcher.close();
  };
  begin();
  return stop;
}
