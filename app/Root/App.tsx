import { useSettings } from 'kits/settings-theme/settingsIndex'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { useEffect } from 'react'
import { Link } from 'react-router'
import { Translate } from '~/_translate/Translate'
import { useAppSettingsChangedSubscription } from '~/graphql/hooks/settings/subscriptions/useAppSettingsChangedSubscription'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { AuthenticatedWrapper } from './AuthenticatedWrapper'

const Frame = styled('main')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '1rem',
  padding: '0 1rem',
  height: theme.dimensions.headerHeight,
  background: theme.color.white,
  boxShadow: theme.shadow.light,
  a: { color: theme.color.neutral[600] },
}))

/** Stands where the frame around every screen will be. */
function MemberName() {
  const { data: user } = useUser()
  return (
    <Frame>
      <T3 as="h1">{user?.displayName}</T3>
      <Link to="/logout">
        <Translate id="sign_out" defaultText="Sign out" />
      </Link>
    </Frame>
  )
}

/** What a signed-in member sees on every path but the sign-out. */
export default function App() {
  const { settings, refetch } = useSettings()
  const { isAuthenticatedVersion } = settings
  useAppSettingsChangedSubscription()
  // The settings loaded before the sign-in are those of a visitor.
  useEffect(() => {
    if (!isAuthenticatedVersion) void refetch()
  }, [isAuthenticatedVersion, refetch])

  if (!isAuthenticatedVersion) return null
  return (
    <AuthenticatedWrapper>
      <MemberName />
    </AuthenticatedWrapper>
  )
}
