import type { ModalBody } from 'kits/editor/modals/modalIndex'
import { createContext } from 'react'
import type { ExtendedModalType } from './ExtendedModalType'

export type ExtendedModalMap = Record<ExtendedModalType, ModalBody & { fetchCode?: () => Promise<void> }>

/** The bodies of the features' modals. They come from the root: bodies open modals too, and imports would run in a circle. */
export const ModalBodies = createContext<Partial<ExtendedModalMap>>({})
