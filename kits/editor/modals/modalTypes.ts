import type { ComponentType, ReactNode } from 'react'

export const BaseModalType = {
  confirmAction: 'confirmAction',
  iframe: 'iframe',
  fullScreenEditor: 'fullScreenEditor',
  attachFile: 'attachFile',
  information: 'information',
  captureFile: 'captureFile',
} as const
export type BaseModalType = (typeof BaseModalType)[keyof typeof BaseModalType]

export const ModalContainerType = { slim: 'slim', classic: 'classic' } as const
export type ModalContainerType = (typeof ModalContainerType)[keyof typeof ModalContainerType]

export const ModalTransition = { slide: 0, fade: 1 } as const
export type ModalTransition = (typeof ModalTransition)[keyof typeof ModalTransition]

/** How the frame around a body looks and behaves. */
export interface ModalProps {
  title?: ReactNode
  /** A CSS width; the frame fits its body without one. */
  width?: string
  /** Fills the window: no box, no close button, no title. */
  fullScreen?: boolean
  /** A grey frame instead of a white one. */
  secondary?: boolean
  noPadding?: boolean
  hideCloseButton?: boolean
  /** Only its body or its opener can close it. */
  permanent?: boolean
  /** It opens by itself, and leaves the focus to whoever is writing in a field. */
  unasked?: boolean
  /** Lies over open menus and toasts, too: a notice that was pressed would cover the question that it leads to. */
  onTop?: boolean
  /** The same, and blurs all of it. */
  blurBackground?: boolean
  /** `slim` draws neither title nor close button. */
  containerType?: ModalContainerType
  transition?: ModalTransition
  noAnimation?: boolean
  /** Without effect. */
  hideLazyLoader?: boolean
}

/** What every body gets beside its own properties. */
export interface ModalBodyProps {
  /** Closes the modal that the body stands in. */
  closeModal: () => void
  /** For the body's own heading, where the modal has no title to name it. */
  titleId?: string
}

// biome-ignore lint/suspicious/noExplicitAny: the opener knows the properties of the body it names
export type ModalBody = ComponentType<any>

export interface StackEntry {
  id: number
  modalType?: string
  modalProps: ModalProps
  modalBodyProps: object
  modalBody?: ModalBody
  isShown: boolean
}
