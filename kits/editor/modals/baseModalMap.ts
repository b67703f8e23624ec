import { lazyModalBody } from './lazyModalBody'
import { MissingBodyWithWayOut } from './MissingBodyWithWayOut'
import { ClosePage } from './modalBodies/ClosePage'
import type { BaseModalType, ModalBody } from './modalTypes'

/** The bodies that every modal stack knows. */
export const baseModalMap: Record<BaseModalType, ModalBody> = {
  attachFile: lazyModalBody(() => import('kits/editor/attachments/FileAttachmentModalBody')),
  captureFile: lazyModalBody(() => import('kits/editor/attachments/CaptureFileModalBody')),
  confirmAction: lazyModalBody(() => import('./modalBodies/ConfirmActionModalBody'), {
    Missing: MissingBodyWithWayOut,
  }),
  fullScreenEditor: lazyModalBody(() => import('kits/editor/fullScreen/FullScreenEditorModalBody')),
  iframe: lazyModalBody(() => import('./modalBodies/IframeModalBody'), { Close: ClosePage }),
  information: lazyModalBody(() => import('./modalBodies/InformationModalBody')),
}
