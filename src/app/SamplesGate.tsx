import { lazy, type ReactNode, Suspense, useEffect, useState } from 'react';
import { getInitialAddress } from '@/platform/links';
import { isSandboxBuild } from '@/platform/sandboxBuild';

const SamplesPage = lazy(async () => {
  const [{ SamplesPage: Page }, { formSampleGroups }] = await Promise.all([
    import('@/kit/samples/SamplesPage'),
    import('@/forms/samples'),
  ]);
  return {
    default: ({ group }: { group: string }) => <Page group={group} moreGroups={formSampleGroups} />,
  };
});

/** Shows the samples of the kit in place of the application, where a sandbox build is asked to. */
export function SamplesGate({ children }: { children: ReactNode }) {
  const samples = useRequestedSamples();
  if (samples === null) return children;
  return (
    <Suspense>
      <SamplesPage group={samples} />
    </Suspense>
  );
}

/** The group of samples that a sandbox build was asked for by `?samples=group`; '' means all. */
function useRequestedSamples() {
  const [group, setGroup] = useState<string | null>(null);

  useEffect(() => {
    if (!isSandboxBuild) return;
    void getInitialAddress().then((address) => {
      if (address) setGroup(new URL(address).searchParams.get('samples'));
    });
  }, []);

  return group;
}
