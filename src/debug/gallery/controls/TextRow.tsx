import type { KeyboardTypeOptions } from 'react-native';
import { Input } from '@/kit/inputs/Input';
import { VStack } from '@/kit/layout/VStack';
import { Text } from '@/kit/text/Text';

type TextRowProps = {
  label: string;
  value: string;
  onChange: (value: string) => void;
  keyboardType?: KeyboardTypeOptions;
};

/** Changes one text of what a gallery shows. */
export function TextRow({ label, value, onChange, keyboardType }: TextRowProps) {
  return (
    <VStack style={{ gap: 4, paddingVertical: 8 }}>
      <Text variant="caption-md-400" color="text-sec">
        {label}
      </Text>
      <Input
        value={value}
        onChangeText={onChange}
        keyboardType={keyboardType}
        accessibilityLabel={label}
        clearable
      />
    </VStack>
  );
}
