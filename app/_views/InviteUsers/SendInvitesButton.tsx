import { faPaperPlane } from '@fortawesome/free-solid-svg-icons/faPaperPlane'
import { Button } from 'kits/buttons/buttonIndex'
import { Translate } from '~/_translate/Translate'
import { useInviteUsersContext } from './InviteUsersContext'
import { isToBeChecked } from './inviteUser'

interface SendInvitesButtonProps {
  isSending: boolean
  onClick: () => void
}

/** Waits for the server's word on each address: one that is still being checked would be left out. */
export function SendInvitesButton({ isSending, onClick }: SendInvitesButtonProps) {
  const { users, hasValidEmails } = useInviteUsersContext()
  return (
    <Button
      text={<Translate id="send_invites" />}
      rightIcon={faPaperPlane}
      loading={isSending}
      disabled={isSending || !hasValidEmails || users.some(isToBeChecked)}
      onClick={onClick}
    />
  )
}
