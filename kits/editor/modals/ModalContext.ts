import { createContext, useContext } from 'react'
import type { ModalBody, ModalProps } from './modalTypes'

export interface ModalOperations {
  /** At the moment of asking. */
  readonly isOpen: boolean
  /** Returns what closes this modal alone, wherever it stands in the stack. */
  openModal: (type?: string, modalProps?: ModalProps, modalBodyProps?: object, modalBody?: ModalBody) => () => void
  /** Removes the top modal. */
  closeModal: () => void
  /** The path on which the framed page was opened; empty once it has closed or another modal stands over it. */
  modalHasRoute: string
}

const warn = () => console.warn('You have to set up Modal Provider in the root of your App')
const openNothing = () => {
  warn()
  return () => {}
}

export const ModalContext = createContext<ModalOperations>({
  isOpen: false,
  openModal: openNothing,
  closeModal: warn,
  modalHasRoute: '',
})

/** The operations of the nearest modal stack. Opening and closing leave the record as it is. */
export const useModalContext = () => useContext(ModalContext)
