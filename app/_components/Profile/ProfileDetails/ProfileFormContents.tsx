import { faAt } from '@fortawesome/free-solid-svg-icons/faAt'
import { Card } from '~/_components/FormElements/Card'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { Translate } from '~/_translate/Translate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { CustomFieldUserProfileAttribute } from './CustomFieldUserProfileAttribute'
import { FieldPlaceholders } from './FieldPlaceholders'
import { ProfileEmails } from './ProfileEmails'
import { UserProfileAttribute } from './UserProfileAttribute'
import { useProfileFields } from './useProfileFields'

/** What a member tells of themselves. */
export function ProfileFormContents({ user }: { user: MemberProfile }) {
  const { fields, loading, error, refetch } = useProfileFields(user)
  const failedRead = useTryAgain(error, refetch)
  return (
    <Card>
      <ProfileEmails email={user.email} emails={user.emails} />
      {fields.map((field) => (
        <CustomFieldUserProfileAttribute key={field.id} field={field} user={user} />
      ))}
      {!fields.length &&
        (failedRead.failure ? <FailedRead {...failedRead} /> : loading && <FieldPlaceholders {...user} />)}
      {user.alias && <UserProfileAttribute icon={faAt} label={<Translate id="tag" />} value={`@${user.alias}`} />}
    </Card>
  )
}
