import { VStack } from '@/kit';
import { TextTime } from '@/kit/display/TextTime';
import { ReviewDays } from '../../components/ReviewDays';

/** How long an application is under review, and when it was made. */
export function ReviewNote({ applyDateTime }: { applyDateTime: string | undefined }) {
  return (
    <VStack style={{ gap: 8 }}>
      <ReviewDays intlKey="Partivo_success_tip" />
      <TextTime
        value={applyDateTime}
        showTime
        variant="body-md"
        color="text-sec"
        textAlign="center"
      />
    </VStack>
  );
}
