/*
 * Lists the recipients of the saved post as avatars with names, in rows that wrap. Without a post
 * or recipients the list is empty.
 */
import { UserAvatar } from 'kits/content/UserAvatar'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'

const Rows = styled('ul')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0.5rem 1rem',
  margin: 0,
  padding: 0,
  listStyle: 'none',
})
const Recipient = styled('li')({ display: 'flex', alignItems: 'center', gap: '0.25rem', overflowWrap: 'anywhere' })

/** Whom a private post is for. */
export function PrivatePostRecipients() {
  // The fallback stands outside the selector, which thus returns what the state holds and not a
  // new array at each call.
  const recipients = usePostContextState(({ saved }) => saved?.privatePostRecipients) ?? []
  const { cdn_url: cdnUrl = '' } = useAppSettings()
  return (
    <Rows>
      {recipients.map(({ id, email, displayName, avatarSrc }) => {
        // With `||` an empty name falls back to the mail too, whereas the key uses the mail only
        // for a missing id.
        const name = displayName || email // some only read mails
        return (
          <Recipient key={id ?? email}>
            <UserAvatar user={{ id: id ?? undefined, displayName: name, avatarSrc }} size={24} cdnUrl={cdnUrl} />
            <T6>{name}</T6>
          </Recipient>
        )
      })}
    </Rows>
  )
}
