import { lazyModalBody } from 'kits/editor/modals/modalIndex'
import type { ExtendedModalMap } from './ModalBodies'

/** The body of each feature's modal, fetched when such a modal first opens. A feature adds its own. */
export const extendedModalMap: ExtendedModalMap = {
  mobileAutoComplete: lazyModalBody(() => import('./modalBodies/MobileAutoCompleteModalBody')),
  sendReport: lazyModalBody(() => import('./modalBodies/SendReportModalBody')),
}
