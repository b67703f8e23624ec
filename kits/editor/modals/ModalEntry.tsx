import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { FieldName } from 'kits/form-controls/FieldName'
import { Suspense, useCallback, useId, useMemo } from 'react'
import { baseModalMap } from './baseModalMap'
import { EnclosingModal } from './EnclosingModal'
import { BodyLoader } from './lazyModalBody'
import { ModalContainer } from './ModalContainer'
import type { BaseModalType, StackEntry } from './modalTypes'
import { useGuardedClose } from './useGuardedClose'

export interface ModalEntryProps {
  entry: StackEntry
  depth: number
  closeEntry: (id: number) => void
}

/** A modal of the stack: its body inside its frame. */
export default function ModalEntry({ entry, depth, closeEntry }: ModalEntryProps) {
  const closeModal = useCallback(() => closeEntry(entry.id), [closeEntry, entry.id])
  const titleId = useId()
  const { title, fullScreen = false, permanent } = entry.modalProps
  const readTitle = useCallback(
    () => (typeof title === 'string' ? title : document.getElementById(titleId)?.textContent),
    [title, titleId],
  )
  const textId = title ? `${titleId}text` : undefined
  const { enclosing, leaveModal } = useGuardedClose(closeModal, {
    readTitle,
    closesInBody: fullScreen && !permanent,
    textId,
  })
  const bodyTitleId = title ? undefined : titleId
  const Body = entry.modalBody ?? baseModalMap[entry.modalType as BaseModalType]
  // The frame hears each message of the bus. Drawn anew with it, a body that sends one itself would never come to rest.
  const body = useMemo(
    () => Body && <Body {...entry.modalBodyProps} closeModal={closeModal} titleId={bodyTitleId} />,
    [Body, entry, closeModal, bodyTitleId],
  )
  // Without a body nothing but the frame's own button can close it, so it keeps that one.
  const modalProps = Body ? entry.modalProps : { title }
  return (
    <ModalContainer {...modalProps} titleId={titleId} textId={textId} depth={depth} onClose={leaveModal}>
      <ErrorBoundary>
        <Suspense fallback={<BodyLoader />}>
          <EnclosingModal value={enclosing}>
            {/* a field that opens a dialog doesn't name what is in it */}
            <FieldName value={undefined}>{body}</FieldName>
          </EnclosingModal>
        </Suspense>
      </ErrorBoundary>
    </ModalContainer>
  )
}
