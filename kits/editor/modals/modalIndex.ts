export { useAskBeforeClosing, useCloseEnclosingModal, useEnclosingModal } from './EnclosingModal'
export { lazyModalBody } from './lazyModalBody'
export { MissingBodyWithWayOut } from './MissingBodyWithWayOut'
export { type ModalOperations, useModalContext } from './ModalContext'
export { ModalProvider } from './ModalProvider'
export {
  BaseModalType,
  type ModalBody,
  type ModalBodyProps,
  ModalContainerType,
  type ModalProps,
  ModalTransition,
} from './modalTypes'
