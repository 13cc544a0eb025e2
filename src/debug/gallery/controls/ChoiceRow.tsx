import { Button } from '@/kit/buttons/Button';
import { VStack } from '@/kit/layout/VStack';
import { Text } from '@/kit/text/Text';
import { ChipRow } from './ChipRow';

type ChoiceRowProps<Value extends string> = {
  label: string;
  options: readonly { value: Value; label: string }[];
  value: Value;
  onChange: (value: Value) => void;
};

/** One of a few for what a gallery shows. */
export function ChoiceRow<Value extends string>({
  label,
  options,
  value,
  onChange,
}: ChoiceRowProps<Value>) {
  return (
    <VStack style={{ gap: 8, paddingVertical: 8 }}>
      <Text variant="caption-md-400" color="text-sec">
        {label}
      </Text>
      <ChipRow>
        {options.map((option) => (
          <Button
            key={option.value}
            size="md"
            variant={option.value === value ? 'primary' : 'secondary'}
            onPress={() => onChange(option.value)}
          >
            {option.label}
          </Button>
        ))}
      </ChipRow>
    </VStack>
  );
}
