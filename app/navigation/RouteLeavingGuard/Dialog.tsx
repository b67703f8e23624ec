import type { ConfirmActionModalBodyProps } from 'kits/editor/modals/modalBodies/ConfirmActionModalBody'
import { BaseModalType, lazyModalBody, useModalContext } from 'kits/editor/modals/modalIndex'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { useEffect } from 'react'
import { useTranslate } from '~/_translate/useTranslate'

export const ConfirmAction = lazyModalBody(() => import('kits/editor/modals/modalBodies/ConfirmActionModalBody'))

interface QuestionProps extends ConfirmActionModalBodyProps {
  onClose: () => void
}

/** Goes with the dialog, whether a button, Escape or a click beside it has closed it. */
export function Question({ onClose, ...body }: QuestionProps) {
  useEffect(() => onClose, [onClose])
  return (
    <ErrorBoundary>
      <ConfirmAction {...body} />
    </ErrorBoundary>
  )
}

interface DialogProps {
  message: string
  onConfirm: () => void
  /** Runs after a yes too. */
  onClose: () => void
}

/** Asks whether unsaved content may be left. */
export function Dialog({ message, onConfirm, onClose }: DialogProps) {
  const { openModal } = useModalContext()
  const title = useTranslate({ id: 'unsaved_content', defaultText: 'Unsaved Content' })
  useEffect(
    () =>
      openModal(
        BaseModalType.confirmAction,
        { title, onTop: true },
        { message, confirmAction: onConfirm, onClose },
        Question,
      ),
    [openModal, title, message, onConfirm, onClose],
  )
  return null
}
