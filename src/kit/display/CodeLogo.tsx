import { Image } from 'react-native';

type CodeLogoProps = { side: number; corner: number };

/**
 * The application's icon inside a code that can be saved: what other images show may lie in graphics
 * memory, of which Android takes no picture.
 */
export function CodeLogo({ side, corner }: CodeLogoProps) {
  const style = { width: side, height: side, borderRadius: corner };
  return <Image source={require('../../../assets/icon.png')} style={style} />;
}
