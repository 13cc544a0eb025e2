import { Text, View } from 'react-native';

export function Core() {
  return (
    <View className="flex-1 items-center justify-center">
      <Text>Velk Card</Text>
    </View>
  );
}
