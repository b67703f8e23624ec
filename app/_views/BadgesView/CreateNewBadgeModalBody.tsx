/*
 * Puts the form for a new badge into a dialog, under a heading that carries the dialog's
 * `titleId`. Cancelling and a successful save both end in `closeModal`.
 */
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { BodyHeading } from '~/_components/Modals/BodyHeading'
import { Translate } from '~/_translate/Translate'
import { BadgeAddEditMode } from './BadgeAddEditMode'

export default function CreateNewBadgeModalBody({ closeModal, titleId }: ModalBodyProps) {
  return (
    <BodyColumn>
      <BodyHeading as="h2" id={titleId}>
        <Translate id="create_badge" />
      </BodyHeading>
      <BadgeAddEditMode mode="add" onCancel={closeModal} />
    </BodyColumn>
  )
}
