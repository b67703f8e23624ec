import { lazyModalBody } from './lazyModalBody'
import type { BaseModalType, ModalBody } from './modalTypes'

/** The bodies that every modal stack knows. */
export const baseModalMap: Partial<Record<BaseModalType, ModalBody>> = {
  attachFile: lazyModalBody(() => import('kits/editor/attachments/FileAttachmentModalBody')),
  confirmAction: lazyModalBody(() => import('./modalBodies/ConfirmActionModalBody')),
  iframe: lazyModalBody(() => import('./modalBodies/IframeModalBody')),
  information: lazyModalBody(() => import('./modalBodies/InformationModalBody')),
}
