/**
 * The floors of the house, from the top down. A module imports from its own floor and from those
 * below it, never from one above, and no chain of imports leads back to where it began.
 */
const floors = [
  'app',
  'debug',
  'features',
  'web',
  'forms',
  'hooks',
  'kit',
  'tracking',
  'i18n',
  'engine',
  'design',
  'platform',
];

const upwardImports = floors.slice(1).map((floor, index) => ({
  name: `${floor}-imports-only-downwards`,
  severity: 'error',
  from: { path: `^src/${floor}/`, pathNot: '\\.test\\.tsx?$' },
  to: { path: `^src/(${floors.slice(0, index + 1).join('|')})/` },
}));

module.exports = {
  forbidden: [
    ...upwardImports,
    {
      name: 'no-circular-imports',
      severity: 'error',
      from: { path: '^(src|sandbox)/' },
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    {
      name: 'sandbox-stands-alone',
      comment:
        'The stand-in server proves the wire format only while it shares no code with the application.',
      severity: 'error',
      from: { path: '^sandbox/' },
      to: { path: '^src/' },
    },
    {
      name: 'platform-is-asked-in-one-place',
      comment: 'Expo modules that speak to the phone stay behind src/platform.',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/platform/' },
      to: {
        path: 'node_modules/(expo-(application|camera|clipboard|crypto|device|document-picker|file-system|haptics|image-manipulator|image-picker|intent-launcher|linking|local-authentication|localization|location|media-library|network|notifications|screen-capture|secure-store|sensors|sharing|splash-screen|updates|web-browser)|@react-native-async-storage|react-native-webview)/',
      },
    },
    {
      name: 'imports-resolve',
      severity: 'error',
      from: { path: '^(src|sandbox)/' },
      to: { couldNotResolve: true, pathNot: '\\.css$' },
    },
  ],
  options: {
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    doNotFollow: { path: 'node_modules' },
    enhancedResolveOptions: {
      extensions: ['.ts', '.tsx', '.native.ts', '.web.ts', '.js', '.json'],
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'react-native', 'default'],
    },
  },
};
