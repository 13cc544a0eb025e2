import { Text } from 'react-native';

type Props = { className?: string; style?: unknown; contentContainerStyle?: unknown };
type Create = (type: unknown, props: Props, ...rest: unknown[]) => unknown;

/** What every text sets by itself. Its styles come joined, so that this no longer shows. */
const textMembers = ['color', 'fontFamily', 'fontSize', 'fontWeight', 'lineHeight'];

/**
 * On a phone, an undefined member of a style takes away what an earlier style or a class has set; a
 * browser passes over it. So a test can't draw an element of which that is true.
 */
export const refuseLostStyles =
  (create: Create): Create =>
  (type, props, ...rest) => {
    const { className, style, contentContainerStyle } = props;
    const lost =
      findLost(style, type === Text ? textMembers : [], Boolean(className)) ??
      findLost(contentContainerStyle);
    if (lost) {
      throw new Error(
        `On a phone, "${lost}: undefined" takes away what an earlier style or class has set. Leave "${lost}" out where it has no value.`,
      );
    }
    return create(type, props, ...rest);
  };

function findLost(style: unknown, before: string[] = [], hasClass = false): string | undefined {
  const set = new Set(before);
  for (const part of [style].flat(Number.POSITIVE_INFINITY)) {
    for (const [name, value] of Object.entries(part ?? {})) {
      if (value !== undefined) set.add(name);
      else if (hasClass || set.has(name)) return name;
    }
  }
}
