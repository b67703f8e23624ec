import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { Button } from 'kits/buttons/buttonIndex'
import { PostType } from '~/_components/Post/PostType'
import { useOpenAddPost } from '~/_components/Post/useOpenAddPost'
import { useTranslate } from '~/_translate/useTranslate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useUser } from '~/graphql/hooks/user/query/useUser'

/** Begins a private post to another member. */
export function SendMessageButton({ user: { id, displayName, avatarSrc } }: { user: MemberProfile }) {
  const { data: viewer } = useUser()
  const openAddPost = useOpenAddPost()
  const label = useTranslate({ id: 'send_private_message', defaultText: 'Send a private message' })
  if (viewer?.id === id) return null
  const privatePostRecipients = [{ id, displayName, avatarSrc }]
  return (
    <Button
      secondary
      width="2.5rem"
      rightIcon={faEnvelope}
      title={label}
      aria-label={label}
      onClick={() => openAddPost({ type: PostType.Private, preFilledPost: { privatePostRecipients } })}
    />
  )
}
