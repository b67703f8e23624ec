import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { isGone } from '~/_components/ReadFailure/isGone'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { ScrollAdjustableTabHeader } from '~/_components/ScrollAdjustableTabHeader'
import { Translate } from '~/_translate/Translate'
import { useProfileContext, withProfileContextProvider } from './ProfileContext'
import { ProfileDetails } from './ProfileDetails'
import { ProfileColumn } from './ProfileDetails/ProfileColumn'
import { ProfileLoader } from './ProfileLoader'
import { UserSettingsEditMode } from './UserSettingsEditMode'

const Title = styled(T4)({ marginTop: '0.5rem' })

/** A member's profile, and for those who may change it the member's settings, too. */
export const UserSettings = withProfileContextProvider(function UserSettings() {
  const { loading, error, refetch, user, allowEdit } = useProfileContext()
  const reading = useTryAgain(error ?? (loading ? undefined : isGone), refetch)
  if (!user) {
    if (!reading.failure) return <ProfileLoader />
    return (
      <ProfileColumn>
        <Title as="h1">
          <Translate id="profile" />
        </Title>
        <FailedRead {...reading} />
      </ProfileColumn>
    )
  }
  if (allowEdit) return <UserSettingsEditMode user={user} />
  return <ScrollAdjustableTabHeader tertiary contentComponent={<ProfileDetails user={user} />} />
})
