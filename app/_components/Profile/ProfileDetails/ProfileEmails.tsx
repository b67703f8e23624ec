/*
 * Lists a member's e-mail addresses under one label, or draws nothing where there are none to
 * show.
 */
import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { Address } from '~/_components/FormElements/Address'
import { Translate } from '~/_translate/Translate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { UserProfileAttribute } from './UserProfileAttribute'

/** The addresses that a member shows; `email` counts only where the list of them is missing. */
export function ProfileEmails({ email, emails }: Pick<MemberProfile, 'email' | 'emails'>) {
  // An empty list is still a list: with `[]` nothing is shown, even if `email` is filled. Without
  // a list, `filter(Boolean)` drops an `email` that is null or empty.
  const shown = emails
    ? emails.filter(({ valid, showInProfile }) => valid && showInProfile).map(({ address }) => address)
    : [email].filter(Boolean)
  // Without this, the icon and the label would stand there with no value.
  if (!shown.length) return null
  return (
    <UserProfileAttribute
      icon={faEnvelope}
      label={<Translate id="email" />}
      valueComponent={shown.map((address) => (
        <div key={address}>
          <Address>{address}</Address>
        </div>
      ))}
    />
  )
}
