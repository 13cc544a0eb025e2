/*
 * Shows two rows that differ only in how they ask for the location: the first hands `readPosition`
 * to `requestLocation`, the second leaves the reading to its default. Each card keeps its own
 * result.
 */
import { useState } from 'react';
import { usePayLocation } from '@/features/pay/offers/usePayLocation';
import { useSubmit } from '@/hooks';
import { RowCard } from '@/kit/display/RowCard';
import { SettingsPage } from '@/kit/layout/SettingsPage';
import { useToast } from '@/kit/overlays/useToast';
import { readPosition } from '@/platform/location';

/** Tries both ways to find out where the phone is: for as long as it takes, and as a payment does. */
export function DevLocation() {
  const { requestLocation } = usePayLocation();
  return (
    <SettingsPage>
      <LocationCard label="Location 1" read={() => requestLocation(readPosition)} />
      <LocationCard label="Location 2" read={() => requestLocation()} />
    </SettingsPage>
  );
}

/**
 * Null means that no location was found or allowed.
 */
type LocationCardProps = { label: string; read: () => Promise<string | null> };

function LocationCard({ label, read }: LocationCardProps) {
  const toast = useToast();
  const [result, setResult] = useState('');
  const { submit } = useSubmit(async () => {
    const location = await read();
    // A null turns into the text 'null', so the state stays a string. Shown as JSON, it reads
    // "null" in quotes, and before the first press the row shows an empty pair.
    setResult(String(location));
    toast.show({ title: location });
  });
  return <RowCard rows={[{ label, value: JSON.stringify(result), onPress: submit }]} />;
}
