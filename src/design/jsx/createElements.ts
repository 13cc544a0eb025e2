type Props = { className?: string };
/** `jsx` and its kin, which differ in what else they take. */
type Create<Rest extends unknown[]> = (type: never, props: Props, ...rest: Rest) => unknown;

/** Creates an element with utility classes by the layer that reads those, and any other by React alone. */
export const createElements =
  <Rest extends unknown[]>(plain: Create<Rest>, getStyled: () => Create<Rest>): Create<Rest> =>
  (type, props, ...rest) =>
    props.className ? getStyled()(type, props, ...rest) : plain(type, props, ...rest);
