import {
  listOf,
  mark,
  type Read,
  type Reader,
  record,
  required,
  text,
  textOrNumber,
} from '@/engine/http/readers';
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';

const cardVerdict = record({
  channelCreditCardId: required(textOrNumber),
  channelCardName: text,
  channelCardShowImage: text,
  /** "Y": the card may be applied for, "N": it is refused. */
  applyStatus: text,
  reasonMsg: text,
});

/** What the server says of one chosen card when the first step is saved. */
export type CardVerdict = Read<typeof cardVerdict>;

const verdictFields = record({ applyRovuvFlag: mark, applyRovuv: listOf(cardVerdict) });

export const isRefused = ({ applyStatus }: CardVerdict) => applyStatus === 'N';

/**
 * The verdicts that the applicant has to see before going on: all of them once a card is refused,
 * otherwise none. Reads the answer to a save of the first step, whichever application it is of.
 */
export const verdictsToShow: Reader<CardVerdict[]> = (answer) => {
  const { applyRovuvFlag, applyRovuv = [] } = verdictFields(answer) ?? {};
  const isJudged = Boolean(applyRovuvFlag) && String(applyRovuvFlag) !== '0';
  return isJudged && applyRovuv.some(isRefused) ? applyRovuv : [];
};

/** The chosen cards that the application goes on with. */
export function acceptedProducts(
  chosen: readonly ApplyCardProduct[],
  verdicts: readonly CardVerdict[],
): ApplyCardProduct[] {
  const accepted = verdicts
    .filter(({ applyStatus }) => applyStatus === 'Y')
    .map(({ channelCreditCardId }) => String(channelCreditCardId));
  return chosen.filter(({ channelCreditCardId }) => accepted.includes(String(channelCreditCardId)));
}
