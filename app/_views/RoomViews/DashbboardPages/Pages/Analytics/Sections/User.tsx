/*
 * Draws one member as a row that links to the profile. The views are shown as they come, without
 * the phrase that posts and attachments add.
 */
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { UserAvatar } from '~/_components/User'
import type { ViewingMember } from '~/graphql/hooks/dashboards/query/useAnalyticsDashboard'
import { ViewedRow } from './ViewedRow'

export function User({ user }: { user: ViewingMember }) {
  const { cdn_url: cdnUrl = '' } = useAppSettings()
  return (
    <ViewedRow
      icon={<UserAvatar user={user} size={30} cdnUrl={cdnUrl} />}
      name={user.displayName}
      views={user.views}
      href={`/members/${user.id}/profile`}
    />
  )
}
