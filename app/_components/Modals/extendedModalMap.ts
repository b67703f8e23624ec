import type { ModalBody } from 'kits/editor/modals/modalIndex'
import type { ExtendedModalType } from './ExtendedModalType'

/**
 * The body of each feature's modal. A feature adds its own, fetched when such a modal first opens:
 * `viewPost: lazyModalBody(() => import('~/_components/…/ViewPostModalBody'))`
 */
export const extendedModalMap: { [Name in ExtendedModalType]?: ModalBody } = {}
