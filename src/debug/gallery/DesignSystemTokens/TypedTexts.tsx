/*
 * Sets samples of text by the variant and color props alone, each spelling out the two values it
 * was given so that look and name can be compared.
 */
import { Heading } from '@/kit/text/Heading';
import { Text } from '@/kit/text/Text';

export function TypedTexts() {
  return (
    <>
      <Text variant="heading-lg" color="text-sec">
        heading-lg / text-sec
      </Text>
      <Text variant="body-md" color="status-error">
        body-md / status-error
      </Text>
      <Text variant="caption-sm-500" color="text-ter">
        caption-sm-500 / text-ter
      </Text>
      <Heading variant="heading-md" color="brand-blue">
        heading-md / brand-blue
      </Heading>
    </>
  );
}
