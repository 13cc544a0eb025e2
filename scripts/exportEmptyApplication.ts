import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { projectRoot, runExpo } from './expo';

const files = {
  'package.json': '{ "name": "empty", "version": "1.0.0", "main": "index.js" }',
  'app.json': '{ "expo": { "name": "empty", "slug": "empty", "web": { "output": "single" } } }',
  'babel.config.js': "module.exports = { presets: ['babel-preset-expo'] };",
  'metro.config.js': `const { getDefaultConfig } = require('expo/metro-config');
const config = getDefaultConfig(__dirname);
config.watchFolders = [${JSON.stringify(join(projectRoot, 'node_modules'))}];
module.exports = config;`,
  'index.js': `import { registerRootComponent } from 'expo';
import { Pressable, Text } from 'react-native';
registerRootComponent(() => <Pressable><Text>Press</Text></Pressable>);`,
};

/** Builds an Expo application of one button, the least that this framework can take to start. */
export async function exportEmptyApplication(directory: string): Promise<void> {
  // It lies inside the project, where it finds the same packages.
  const source = join(projectRoot, '.cache', 'empty-application');
  mkdirSync(source, { recursive: true });
  for (const [name, text] of Object.entries(files)) writeFileSync(join(source, name), text);
  await runExpo(['export', '--platform', 'web', '--output-dir', directory], { cwd: source });
}
