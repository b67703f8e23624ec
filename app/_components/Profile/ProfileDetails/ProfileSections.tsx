import { Button } from 'kits/buttons/buttonIndex'
import { Row, styled } from 'kits/settings-theme/themeIndex'
import { useNavigate } from 'react-router'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { Translate } from '~/_translate/Translate'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useBadgesSettings, useOrgChartsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { DownloadProfileReportButton } from './DownloadProfileReportButton/DownloadProfileReportButton'
import { ProfileBadges } from './ProfileBadges/ProfileBadges'
import { ProfileLists } from './ProfileLists'
import { ReportProfileButton } from './ReportProfileButton'
import { UserOrgCharts } from './UserOrgCharts/UserOrgCharts'

/** Each is as wide as the cards around them. */
const Buttons = styled(Row)({
  '& > button': { flexBasis: '100%', '& > span': { justifyContent: 'center', textAlign: 'center' } },
})
/** Grows with a long name. */
const NamingButton = styled(Button)({
  height: 'auto',
  minHeight: '2.5rem',
  paddingBlock: '0.25rem',
  overflowWrap: 'anywhere',
})

function AllPostsButton({ user: { id, displayName } }: { user: MemberProfile }) {
  useMakeWayForRoute()
  const navigate = useNavigate()
  return (
    <NamingButton
      type="button"
      tertiary
      withBorder
      width="fit-content"
      text={<Translate id="view_all_posts_and_comments" extraProps={{ displayName }} />}
      onClick={() => void navigate(`/search?adv_members=${id}`, { state: { reset: true } })}
    />
  )
}

/** What else there is to know of a member, and to do. */
export function ProfileSections({ user }: { user: MemberProfile }) {
  const { isPluginActive } = usePlugins({ type: PluginType.UGCReporting })
  const hasBadges = useBadgesSettings().enabled
  const hasOrgCharts = useOrgChartsEnabled()
  return (
    <>
      <Buttons wrap>
        <AllPostsButton user={user} />
        {isPluginActive && <ReportProfileButton user={user} />}
        <DownloadProfileReportButton user={user} />
      </Buttons>
      {hasBadges && <ProfileBadges badges={user.badges ?? []} userId={user.id} />}
      {hasOrgCharts && <UserOrgCharts userId={user.id} />}
      <ProfileLists userId={user.id} />
    </>
  )
}
