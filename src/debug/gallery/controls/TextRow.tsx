/*
 * Draws a caption above a clearable input whose text its owner holds. The caption is also the
 * input's accessibility label, as the two are separate elements.
 */
import { Input } from '@/kit/inputs/Input';
import { VStack } from '@/kit/layout/VStack';
import { Text } from '@/kit/text/Text';

type TextRowProps = {
  label: string;
  value: string;
  onChange: (value: string) => void;
};

/** Changes one text of what a gallery shows. */
export function TextRow({ label, value, onChange }: TextRowProps) {
  return (
    <VStack style={{ gap: 4, paddingVertical: 8 }}>
      <Text variant="caption-md-400" color="text-sec">
        {label}
      </Text>
      <Input value={value} onChangeText={onChange} accessibilityLabel={label} clearable />
    </VStack>
  );
}
