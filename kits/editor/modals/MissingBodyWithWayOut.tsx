import { Button } from 'kits/buttons/Button'
import { MissingPart } from 'kits/loaders/MissingPart'
import type { ModalBodyProps } from './modalTypes'

interface MissingBodyProps extends ModalBodyProps {
  onReload: () => void
  /** The body's own, if it has one. */
  onCancel?: () => void
}

/** For the body of a permanent modal that may be left: without its code nothing else would close it. */
export function MissingBodyWithWayOut({ onReload, closeModal, onCancel }: MissingBodyProps) {
  const cancel = () => {
    closeModal()
    onCancel?.()
  }
  return (
    <MissingPart onReload={onReload}>
      <Button type="button" text="Cancel" tertiary center onClick={cancel} />
    </MissingPart>
  )
}
