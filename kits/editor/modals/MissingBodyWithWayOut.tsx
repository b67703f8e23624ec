import { Button } from 'kits/buttons/Button'
import { MissingPart } from 'kits/loaders/MissingPart'
import type { ModalBodyProps } from './modalTypes'

/** For the body of a permanent modal that may be left: without its code nothing else would close it. */
export const MissingBodyWithWayOut = ({ onReload, closeModal }: ModalBodyProps & { onReload: () => void }) => (
  <MissingPart onReload={onReload}>
    <Button type="button" text="Cancel" tertiary center onClick={closeModal} />
  </MissingPart>
)
