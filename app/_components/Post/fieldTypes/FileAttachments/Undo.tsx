import { faRotateLeft } from '@fortawesome/free-solid-svg-icons/faRotateLeft'
import { Button } from 'kits/buttons/Button'
import { Translate } from '~/_translate/Translate'
import type { FileItem } from './FileItem'

interface UndoProps {
  fileItem: FileItem
  onClick: (id: number) => void
}

/** Stands in the place of a removed file, and brings it back. */
export const Undo = ({ fileItem, onClick }: UndoProps) => (
  <Button
    tertiary
    withBorder
    text={<Translate id="attachment_removed" defaultText="Removed. Bring it back?" />}
    title={fileItem.name ?? undefined}
    rightIcon={faRotateLeft}
    onClick={() => onClick(fileItem.id)}
    autoFocus // it comes in the place of the button that was pressed
  />
)
