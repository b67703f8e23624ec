import { Button } from 'kits/buttons/Button'
import { MissingPart } from 'kits/loaders/MissingPart'
import { useFailureText } from 'kits/settings-theme/failureText'
import type { ModalBodyProps } from './modalTypes'

const cancelText = { id: 'cancel', defaultText: 'Cancel' }

interface MissingBodyProps extends ModalBodyProps {
  onReload: () => void
  /** The body's own, if it has one. */
  onCancel?: () => void
  /** The same, as a question calls it. */
  cancelAction?: () => void
}

/** For the body of a permanent modal that may be left: without its code nothing else would close it. */
export function MissingBodyWithWayOut({ onReload, closeModal, onCancel, cancelAction }: MissingBodyProps) {
  const failureText = useFailureText()
  const cancel = () => {
    closeModal()
    onCancel?.()
    cancelAction?.()
  }
  return (
    <MissingPart
      onReload={onReload}
      wayOut={<Button text={failureText(cancelText)} tertiary center onClick={cancel} />}
    />
  )
}
