export type SelectOption = {
  /** Unique within the list. */
  value: string;
  label: string;
  /** What the search finds besides the label. */
  keywords?: readonly string[];
  disabled?: boolean;
};
