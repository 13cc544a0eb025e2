import { View } from 'react-native';

export type SpacerProps = {
  height?: number;
  width?: number;
  flex?: number;
};

/** An empty stretch of the given measures; without any, all the free space. */
export function Spacer({ height, width, flex }: SpacerProps) {
  const isOpen = height === undefined && width === undefined && flex === undefined;
  return <View style={isOpen ? { flex: 1 } : { height, width, flex }} />;
}
