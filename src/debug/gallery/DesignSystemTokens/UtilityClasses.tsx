import { Text, View } from 'react-native';

/** Styled by classes alone: it shows at a glance whether a build has them. */
export function UtilityClasses() {
  return (
    <>
      <View className="bg-brand-blue rounded-radius-xs">
        <Text className="text-text-on-primary text-heading-xs">
          bg-brand-blue + text-heading-xs
        </Text>
      </View>
      <Text className="text-text-sec">text-text-sec: 应显示较深的灰蓝色次要文字</Text>
    </>
  );
}
