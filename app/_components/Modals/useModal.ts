import { BaseModalType, useModalContext } from 'kits/editor/modals/modalIndex'
import { useContext, useMemo } from 'react'
import type { OpenArguments } from './BodyProps'
import type { ExtendedModalType } from './ExtendedModalType'
import { ModalBodies } from './ModalBodies'
import type { ModalTypes } from './ModalTypes'

export { ModalContainerType, ModalProvider, ModalTransition } from 'kits/editor/modals/modalIndex'
export { ModalTypes } from './ModalTypes'

const doNothing = () => {}

/** The nearest modal stack. Its `openModal` keeps its identity while modals open and close. */
export function useModal() {
  const stack = useModalContext()
  const bodies = useContext(ModalBodies)
  return useMemo(
    () => ({
      ...stack,
      get isOpen() {
        return stack.isOpen // the spread has copied what it was
      },
      openModal<Type extends ModalTypes>(type: Type, ...[modalProps, modalBodyProps]: OpenArguments<Type>): () => void {
        const body = bodies[type as ExtendedModalType]
        if (!body && !(type in BaseModalType)) return doNothing // an empty frame would only be in the way
        return stack.openModal(body ? undefined : type, modalProps, modalBodyProps, body)
      },
    }),
    [stack, bodies],
  )
}
