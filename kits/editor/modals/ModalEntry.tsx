import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Suspense, useId } from 'react'
import { baseModalMap } from './baseModalMap'
import { BodyLoader } from './lazyModalBody'
import { ModalContainer } from './ModalContainer'
import type { BaseModalType, StackEntry } from './modalTypes'

export interface ModalEntryProps {
  entry: StackEntry
  depth: number
  closeModal: () => void
}

/** A modal of the stack: its body inside its frame. */
export default function ModalEntry({ entry, depth, closeModal }: ModalEntryProps) {
  const titleId = useId()
  const bodyTitleId = entry.modalProps.title ? undefined : titleId
  const Body = entry.modalBody ?? baseModalMap[entry.modalType as BaseModalType]
  // Without a body nothing but the frame's own button can close it, so it keeps that one.
  const modalProps = Body ? entry.modalProps : { title: entry.modalProps.title }
  return (
    <ModalContainer {...modalProps} titleId={titleId} depth={depth} onClose={closeModal}>
      <ErrorBoundary>
        <Suspense fallback={<BodyLoader />}>
          {Body && <Body {...entry.modalBodyProps} closeModal={closeModal} titleId={bodyTitleId} />}
        </Suspense>
      </ErrorBoundary>
    </ModalContainer>
  )
}
