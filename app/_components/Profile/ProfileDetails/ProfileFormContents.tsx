import { faAt } from '@fortawesome/free-solid-svg-icons/faAt'
import { Card } from '~/_components/FormElements/Card'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { Translate } from '~/_translate/Translate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { CustomFieldUserProfileAttribute } from './CustomFieldUserProfileAttribute'
import { ProfileEmails } from './ProfileEmails'
import { UserProfileAttribute } from './UserProfileAttribute'
import { useProfileFields } from './useProfileFields'

/** What a member tells of themselves. */
export function ProfileFormContents({ user }: { user: MemberProfile }) {
  const { fields, error, refetch } = useProfileFields(user)
  return (
    <Card>
      <ProfileEmails email={user.email} emails={user.emails} />
      {fields.map((field) => (
        <CustomFieldUserProfileAttribute key={field.id} field={field} user={user} />
      ))}
      {!fields.length && <ReadFailure error={error} onRetry={refetch} />}
      {user.alias && <UserProfileAttribute icon={faAt} label={<Translate id="tag" />} value={`@${user.alias}`} />}
    </Card>
  )
}
