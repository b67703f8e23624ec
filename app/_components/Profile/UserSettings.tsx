import { isGone } from '~/_components/ReadFailure/isGone'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { ScrollAdjustableTabHeader } from '~/_components/ScrollAdjustableTabHeader'
import { useProfileContext, withProfileContextProvider } from './ProfileContext'
import { ProfileDetails } from './ProfileDetails'
import { ProfileColumn } from './ProfileDetails/ProfileColumn'
import { ProfileLoader } from './ProfileLoader'
import { UserSettingsEditMode } from './UserSettingsEditMode'

/** A member's profile, and for those who may change it the member's settings, too. */
export const UserSettings = withProfileContextProvider(function UserSettings() {
  const { loading, error, refetch, user, allowEdit } = useProfileContext()
  if (!user) {
    if (loading) return <ProfileLoader />
    return (
      <ProfileColumn>
        <ReadFailure error={error ?? isGone} onRetry={refetch} />
      </ProfileColumn>
    )
  }
  if (allowEdit) return <UserSettingsEditMode user={user} />
  return <ScrollAdjustableTabHeader tertiary contentComponent={<ProfileDetails user={user} />} />
})
