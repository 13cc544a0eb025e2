import { Text } from 'react-native';

type Props = { className?: string; style?: unknown };
type Create = (type: unknown, props: Props, ...rest: unknown[]) => unknown;

/**
 * On a phone, an undefined member of a style takes away what an earlier style or a class has set; a
 * browser passes over it. So a test can't draw an element of which that is true.
 */
export const refuseLostStyles =
  (create: Create): Create =>
  (type, props, ...rest) => {
    // Texts come with their styles joined: what stood before is no longer seen.
    const hasMore = Boolean(props.className) || type === Text;
    const lost = findLost(props.style, hasMore);
    if (lost) throw new Error(`"${lost}: undefined" takes away what is set before it`);
    return create(type, props, ...rest);
  };

function findLost(style: unknown, hasMore: boolean): string | undefined {
  const set = new Set<string>();
  for (const part of [style].flat(Number.POSITIVE_INFINITY)) {
    for (const [name, value] of Object.entries(part ?? {})) {
      if (value !== undefined) set.add(name);
      else if (hasMore || set.has(name)) return name;
    }
  }
}
