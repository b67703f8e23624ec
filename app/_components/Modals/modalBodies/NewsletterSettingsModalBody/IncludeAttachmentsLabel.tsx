/*
 * Labels the attachments checkbox and adds an icon that opens the limits of that option in an
 * information dialog. As the label sits inside the checkbox's own label, a click on the icon has
 * to be kept from reaching it. The row is a span because a label may hold only inline content.
 */
import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import { Icon } from 'kits/icons/iconIndex'
import { Row } from 'kits/settings-theme/themeIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useTranslate } from '~/_translate/useTranslate'

const paragraphs = [
  'Video attachments will be ignored. Attachments will still have link to the post where you can see the content of the video.',
  'If combined size of the attachments is greater than 10MB, email attachments will be ignored.',
]

export function IncludeAttachmentsLabel() {
  const { openModal } = useModal()
  const more = useTranslate({ id: 'more_information', defaultText: 'More information' })
  return (
    <Row as="span" gap={0}>
      Include posts attachments as email attachments
      <Icon
        icon={faCircleInfo}
        label={more}
        onClick={(event) => {
          event.preventDefault() // the label around would switch its box
          event.stopPropagation()
          openModal(ModalTypes.information, {}, { paragraphs })
        }}
      />
    </Row>
  )
}
