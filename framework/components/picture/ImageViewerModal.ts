import type { Picture } from '#/framework/runtime/overlays/PictureViewer';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';

let isOpen = false;

/** Pictures over the whole screen, to swipe through and to enlarge. */
export const ImageViewerModal = {
  show(pictures: Picture[], index = 0) {
    isOpen = true;
    SiblingModal.showImageViewer(pictures, index, () => void (isOpen = false));
  },

  dismiss() {
    if (isOpen) SiblingModal.hide();
    isOpen = false;
  },
};
