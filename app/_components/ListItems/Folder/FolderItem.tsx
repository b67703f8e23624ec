/*
 * Draws one folder as a line with its name, a subscribe button and, if the folder has an email
 * address, an envelope. The envelope opens a modal with the addresses, and confirming there saves
 * the inbound address for this room and folder.
 */
import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { faFolder } from '@fortawesome/free-solid-svg-icons/faFolder'
import { Icon } from 'kits/icons/iconIndex'
import { styled, TextBody } from 'kits/settings-theme/themeIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useRoomIdFromParams } from '~/_components/Room/OpenRoom/useRoomIdFromParams'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { RoomFolder } from '~/graphql/hooks/rooms/query/useRoom'
import { useSetInboundHelpDeskEmail } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { SubscribeFolderButton } from './SubscribeFolderButton'

const Line = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  padding: '0.25rem',
  color: theme.color.neutral[600],
}))
/**
 * The negative margin takes back the 0.5rem gap of the line, so the name sits right beside the
 * folder icon.
 */
const Name = styled(TextBody)({ flex: 1, minWidth: 0, marginLeft: '-0.5rem', overflowWrap: 'anywhere' })

/** Mails to these addresses become posts of the folder. */
interface FolderAddresses {
  email?: string | null
  /** The help desk's own address, whose mails are forwarded to the folder's. */
  inboundEmail?: string | null
}

/** A folder of the open room, with what its members can do there. */
export function FolderItem({ id, name, subscribed, form, typeSpecificProps }: RoomFolder) {
  const roomId = useRoomIdFromParams()
  const { openModal } = useModal()
  const { setInboundEmail } = useSetInboundHelpDeskEmail({ roomId, folderId: id })
  // Without `typeSpecificProps` both addresses are undefined, and the envelope is not drawn.
  const { email, inboundEmail }: FolderAddresses = typeSpecificProps ?? {}
  const emailLabel = useTranslate({ id: 'email' })

  // Takes the address as a parameter because the envelope is drawn only for a non-empty one, so it
  // is a plain string here.
  const openEmailModal = (email: string) => {
    const title = form?.type === 'help_desk' ? 'help_desk_email_forwarding' : 'your_email_for_this_folder'
    // `confirmAction` uses `close` before `openModal` has returned it, which works only because it
    // runs later, on confirmation.
    const close = openModal(
      ModalTypes.folderEmail,
      { title: <Translate id={title} />, width: '25rem' },
      {
        type: form?.type,
        email,
        defaultInboundEmail: inboundEmail,
        // Closes the modal at once, without waiting for the address to be saved.
        confirmAction(address: string) {
          void setInboundEmail(address) // tells of its failure itself
          close()
        },
      },
    )
  }
  return (
    <Line>
      <Icon icon={faFolder} />
      <Name>{name}</Name>
      {email && <Icon icon={faEnvelope} label={`${emailLabel}: ${name}`} onClick={() => openEmailModal(email)} />}
      <SubscribeFolderButton folderId={id} roomId={roomId} name={name ?? ''} subscribed={!!subscribed} />
    </Line>
  )
}
