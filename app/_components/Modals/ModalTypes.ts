/*
 * Joins the kit's modal types with the features', as value and type under one name.
 */
import { BaseModalType } from 'kits/editor/modals/modalIndex'
import { ExtendedModalType } from './ExtendedModalType'

/** Every modal that `useModal` opens. */
export const ModalTypes = { ...BaseModalType, ...ExtendedModalType }
export type ModalTypes = BaseModalType | ExtendedModalType
