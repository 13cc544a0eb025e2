/*
 * Puts the token gallery into the common page frame, under a title.
 */
import { GalleryPage } from '../frame/GalleryPage';
import { DesignTokensGallery } from './DesignTokensGallery';

export function DesignSystemTokens() {
  return (
    <GalleryPage title="Design Tokens (src/design-system)">
      <DesignTokensGallery />
    </GalleryPage>
  );
}
