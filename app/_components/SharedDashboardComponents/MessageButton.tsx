/*
 * Draws the envelope button of a row, which opens a private post to that row's member. The hook
 * asks for a post, so the member is handed over as the `user` of one that holds nothing else.
 */
import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { Button } from 'kits/buttons/buttonIndex'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { useCreatePrivateMessageToAuthor } from '~/_components/Post/useCreatePrivateMessageToAuthor'
import type { AvatarUser } from '~/_components/User'
import { useTranslate } from '~/_translate/useTranslate'

const Quiet = styled(Button)(({ theme }) => ({ color: readableInk(theme.color.neutral[400], theme) }))

/** Begins a private post to the member of a row. */
export function MessageButton({ user }: { user: AvatarUser & { id: number } }) {
  const { createPrivateMessage } = useCreatePrivateMessageToAuthor({ post: { user } })
  // The button has no text, so this phrase is its tooltip and, with the name after it, what screen
  // readers say.
  const label = useTranslate({ id: 'send_private_message', defaultText: 'Send a private message' })
  return (
    <Quiet
      type="button"
      tertiary
      width="2.5rem"
      rightIcon={faEnvelope}
      title={label}
      aria-label={`${label}: ${user.displayName}`}
      onClick={createPrivateMessage}
    />
  )
}
