import type { ComponentType } from 'react';

export type ResultBannerProps = {
  /** The key of a banner set in the configuration. */
  type: string;
};

let Carousel: ComponentType<ResultBannerProps> | undefined;

/** Names the carousel that result pages show. It belongs to a feature, which the pages don't know. */
export function setResultBanner(carousel: ComponentType<ResultBannerProps>): void {
  Carousel = carousel;
}

export function ResultBanner(props: ResultBannerProps) {
  return Carousel ? <Carousel {...props} /> : null;
}
