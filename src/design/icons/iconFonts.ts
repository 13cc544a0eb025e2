import createIconSet from '@expo/vector-icons/createIconSet';

/**
 * Six public icon fonts, each with the glyphs that the application draws: with all of theirs, every
 * start would load thousands of names for nothing. The code point of another glyph stands in the
 * package's own table of that font. A font's file is loaded when the first of its glyphs is drawn.
 */
export const MaterialIcons = createIconSet(
  { cancel: 0xe5c9 },
  'material',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf'),
);

export const MaterialCommunityIcons = createIconSet(
  { flashlight: 0xf0244, 'image-outline': 0xf0976, 'line-scan': 0xf0624, 'qrcode-scan': 0xf0433 },
  'material-community',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf'),
);

export const Ionicons = createIconSet(
  {
    'chevron-back': 0xf229,
    'close-circle-outline': 0xf24c,
    'close-circle-sharp': 0xf24d,
    'eye-off': 0xf2e7,
    'eye-sharp': 0xf2eb,
    'time-outline': 0xf5de,
  },
  'ionicons',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
);

export const Feather = createIconSet(
  { download: 0xf15b, lock: 0xf193, unlock: 0xf202 },
  'feather',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Feather.ttf'),
);

export const AntDesign = createIconSet(
  {
    'caret-down': 0xf424,
    'check-circle': 0xf429,
    'clock-circle': 0xf42f,
    close: 0xf430,
  },
  'anticon',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/AntDesign.ttf'),
);

export const Entypo = createIconSet(
  { circle: 0xf151 },
  'entypo',
  require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Entypo.ttf'),
);
