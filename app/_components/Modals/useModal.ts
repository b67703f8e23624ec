import { type ModalProps, useModalContext } from 'kits/editor/modals/modalIndex'
import { useMemo } from 'react'
import type { ExtendedModalType } from './ExtendedModalType'
import { extendedModalMap } from './extendedModalMap'
import type { ModalTypes } from './ModalTypes'

export { ModalContainerType, ModalProvider, ModalTransition } from 'kits/editor/modals/modalIndex'
export { ModalTypes } from './ModalTypes'

/** The nearest modal stack. Its `openModal` keeps its identity while modals open and close. */
export function useModal() {
  const stack = useModalContext()
  return useMemo(
    () => ({
      ...stack,
      openModal(type: ModalTypes, modalProps?: ModalProps, modalBodyProps?: object) {
        const body = extendedModalMap[type as ExtendedModalType]
        stack.openModal(body ? undefined : type, modalProps, modalBodyProps, body)
      },
    }),
    [stack],
  )
}
