/*
 * Lists the wallet operations as rows, and a press runs one of them. Its answer is stored under
 * its label and shown in place of the initial text.
 */
import { useState } from 'react';
import { useGPayMethods } from '@/features/phone-wallet/offers/useGPayMethods';
import { RowCard } from '@/kit/display/RowCard';
import { SettingsPage } from '@/kit/layout/SettingsPage';
import type { WalletFailure } from '@/platform/walletServiceTypes';
import { type WalletOperation, walletOperations } from './walletOperations';

/** Asks the phone's wallet one thing at a time, and shows its answers. */
export function GPay() {
  const operations = walletOperations(useGPayMethods());
  // Keyed by label, so labels must be unique. An undefined answer falls back to the initial text,
  // while an empty string counts as an answer.
  const [answers, setAnswers] = useState<Record<string, string | undefined>>({});

  const run = async ({ label, ask, describeFailure }: WalletOperation) => {
    // Builds on the latest state, so operations that overlap don't wipe out each other's answers.
    const show = (answer: string | undefined) =>
      setAnswers((shown) => ({ ...shown, [label]: answer }));
    try {
      show(await ask());
    } catch (failure) {
      console.warn(`[wallet] ${label} failed`, failure);
      // Each failure is logged, but it changes the row only if the operation can describe it.
      if (describeFailure) show(describeFailure(failure as WalletFailure));
    }
  };

  return (
    <SettingsPage>
      <RowCard
        rows={operations.map((operation) => ({
          label: operation.label,
          value: answers[operation.label] ?? operation.initial,
          onPress: () => run(operation),
        }))}
      />
    </SettingsPage>
  );
}
