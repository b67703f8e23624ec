/*
 * Shows the settings of the member named in the address, or else of the viewer, and redirects two
 * other kinds of address to the matching section of the profile.
 */
import { useRouteParams } from 'kits/router/Switch'
import { styled } from 'kits/settings-theme/themeIndex'
import { Navigate, useLocation } from 'react-router'
import { UserSettings } from '~/_components/Profile/profileIndex'
import { useUser } from '~/graphql/hooks/user/query/useUser'

const Pane = styled('div')({ height: '100%' })

/** A member's profile, one's own without an id in the address. */
export function ProfileView() {
  const { pathname } = useLocation()
  const { data: viewer } = useUser()
  const userId = useRouteParams().userId ?? viewer?.id
  // Comes before the redirects, which need an id: until the viewer is known there may be none.
  if (!userId) return null
  // With `replace` the back button doesn't return to the address that redirects.
  if (pathname.includes('subscribed')) return <Navigate replace to={`/members/${userId}/profile#subscriptions`} />
  if (pathname.includes('profileNotifications'))
    return <Navigate replace to={`/members/${userId}/profile#notifications`} />
  return (
    <Pane>
      <UserSettings userId={userId} />
    </Pane>
  )
}
export default ProfileView
