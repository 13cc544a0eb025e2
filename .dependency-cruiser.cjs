/**
 * The floors of the house, from the top down. A module imports from its own floor and from those
 * below it, never from one above, and no chain of imports leads back to where it began.
 */
const floors = [
  'app',
  'debug',
  'features',
  'money',
  'web',
  'forms',
  'hooks',
  'services',
  'kit',
  'tracking',
  'i18n',
  'engine',
  'design',
  'platform',
];

/**
 * The features, in an order like that of the floors: each leans only on those after it, so that one can
 * be read and changed without those before. A new one stands before all that it leans on.
 */
const features = [
  'home',
  'card-servicing',
  'cash',
  'card-binding',
  'messages',
  'instalments',
  'phone-wallet',
  'repay',
  'receive',
  'rewards',
  'catalogue',
  'apply',
  'application-documents',
  'application-status',
  'pay',
  'security',
  'sign-in',
  'account',
  'cards',
  'profile',
  'three-ds',
  'referral',
  'merchant-locator',
  'customer-service',
];

/**
 * The areas of the stand-in server that others lean on, in an order like that of the features. An
 * area's calls.ts stands above all of them, with the parts that it is made of (paymentCalls.ts).
 */
const sharedAreas = [
  'wallets',
  'instalments',
  'pay',
  'applications',
  'uploads',
  'rewards',
  'messages',
  'customer-settings',
  'payment-password',
  'phone-wallet',
  'catalogue',
  'cards',
  'loans',
  'transfers',
  'account',
];

/**
 * Makes one rule for each name but the first, which has nothing above it. Because `slice(1)`
 * shifts the positions by one, `slice(0, index + 1)` is exactly what stands before the name. In
 * `features`, 'cash' gets index 1, so its rule forbids imports from `src/features/cash/` into
 * `(home|card-servicing)/`. The slash after the group keeps 'pay' from matching
 * 'payment-password'. Moving a name within its list therefore changes what it may import, and a
 * folder that isn't listed gets no rule from here. Tests are exempt as importers, as are an area's
 * calls.ts and files like paymentCalls.ts, which may draw on any shared area.
 */
const onlyDownwards = (folder, ordered) =>
  ordered.slice(1).map((name, index) => ({
    name: `${name}-imports-only-downwards`,
    comment: `The folders of ${folder} stand in an order, in .dependency-cruiser.cjs, and import only from those after them. What both sides need goes further down.`,
    severity: 'error',
    from: {
      path: `^${folder}/${name}/`,
      pathNot: ['\\.test\\.tsx?$', '^sandbox/.*/(\\w+C|c)alls\\.ts$'],
    },
    to: { path: `^${folder}/(${ordered.slice(0, index + 1).join('|')})/` },
  }));

const drawingPackages = [
  'expo-image',
  'expo-linear-gradient',
  'react-native-css-interop',
  'react-native-gesture-handler',
  'react-native-keyboard-controller',
  'react-native-qrcode-svg',
  'react-native-reanimated',
  'react-native-safe-area-context',
  'react-native-svg',
];

// An import breaks a rule when its importer fits `from` and its target fits `to`; `pathNot` takes
// paths out again. `$1` stands for what the first group of `from` has matched: a file of `pay` may
// import anything in `src/features/pay/`, but of `cards` only routes.ts or what lies in offers/.
// Rules with `reachable: false` work the other way round and report files to which no chain of
// imports leads from the `from` file. `tsPreCompilationDeps` counts imports of types too, so the
// floors hold for them as well, while a circle passes if one of its steps imports only types.
module.exports = {
  forbidden: [
    ...onlyDownwards('src', floors),
    ...onlyDownwards('src/features', features),
    {
      name: 'features-have-their-place',
      comment:
        'A feature stands in the list "features" of .dependency-cruiser.cjs, before all that it leans on.',
      severity: 'error',
      from: { path: '^src/' },
      to: { path: '^src/features/', pathNot: `^src/features/(${features.join('|')})/` },
    },
    {
      name: 'no-circular-imports',
      comment: 'What two modules need of each other goes to a third.',
      severity: 'error',
      from: { path: '^(src|sandbox)/' },
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    {
      name: 'only-tests-import-their-tools',
      comment: 'What src/testing has stays out of the application.',
      severity: 'error',
      from: { path: '^src/', pathNot: '(^src/testing/|\\.test\\.tsx?$)' },
      to: { path: '^src/testing/' },
    },
    {
      name: 'screens-are-registered',
      comment:
        'Nothing in the application leads here. A screen opens once its route table stands in src/app/routes/routeSets.ts; what nothing needs goes.',
      severity: 'error',
      from: { path: '^src/app/Core\\.tsx$' },
      to: {
        path: '^src/features/',
        pathNot: '\\.test\\.tsx?$',
        reachable: false,
      },
    },
    {
      name: 'texts-are-listed',
      comment: 'The texts of a module are known once src/i18n/locales.ts lists it.',
      severity: 'error',
      from: { path: '^src/i18n/locales\\.ts$' },
      to: { path: '^src/i18n/messages/', reachable: false },
    },
    {
      name: 'features-offer-in-one-place',
      comment:
        'Of a feature, others import its routes.ts and what lies in its folder offers/. What two features share otherwise belongs on a floor below them.',
      severity: 'error',
      from: { path: '^src/(?:features/([^/]+)|app|debug)/', pathNot: '\\.test\\.tsx?$' },
      to: {
        path: '^src/features/[^/]+/',
        pathNot: ['^src/features/$1/', '^src/features/[^/]+/(routes\\.ts$|offers/)'],
      },
    },
    {
      name: 'hooks-have-one-entry',
      comment: 'Hooks that screens share are imported from @/hooks.',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/hooks/' },
      to: { path: '^src/hooks/', pathNot: '^src/hooks/index\\.ts$' },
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
      name: 'sandbox-areas-are-listed',
      comment: 'The stand-in server answers an area only once sandbox/areas/allAreas.ts names it.',
      severity: 'error',
      from: { path: '^sandbox/areas/allAreas\\.ts$' },
      to: { path: '^sandbox/areas/[^/]+/calls\\.ts$', reachable: false },
    },
    {
      name: 'sandbox-areas-share-records',
      comment: "An area's calls are its own; what it shares stands in the files beside them.",
      severity: 'error',
      from: { path: '^sandbox/', pathNot: '^sandbox/areas/allAreas\\.ts$' },
      to: { path: '^sandbox/areas/[^/]+/calls\\.ts$' },
    },
    ...onlyDownwards('sandbox/areas', sharedAreas),
    {
      name: 'sandbox-areas-have-their-place',
      comment:
        'An area that others lean on stands in the list "sharedAreas" of .dependency-cruiser.cjs, before all that it leans on itself.',
      severity: 'error',
      from: {
        path: '^sandbox/areas/([^/]+)/',
        pathNot: ['\\.test\\.ts$', '^sandbox/areas/[^/]+/calls\\.ts$'],
      },
      to: {
        path: '^sandbox/areas/[^/]+/',
        pathNot: ['^sandbox/areas/$1/', `^sandbox/areas/(${sharedAreas.join('|')})/`],
      },
    },
    {
      name: 'phone-is-reached-in-one-place',
      comment:
        'Packages with native code stay behind src/platform, but for those that draw: "drawingPackages" in .dependency-cruiser.cjs.',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/(platform|testing)/' },
      to: {
        path: 'node_modules/(expo-|react-native-|@react-native-)',
        pathNot: `node_modules/(${drawingPackages.join('|')})/`,
      },
    },
    {
      name: 'imports-resolve',
      comment: 'There is no such file or package.',
      severity: 'error',
      from: { path: '^(src|sandbox)/' },
      to: { couldNotResolve: true },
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
