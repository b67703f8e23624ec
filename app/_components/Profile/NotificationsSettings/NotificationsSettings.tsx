/*
 * Puts the settings for notices on one tab: the home feed's switch, the master switches, a table
 * with a row for each kind, and the delay for chats. One query supplies the values of the master
 * switches, the table and the delay, which are passed down as props, while the parts save their
 * changes themselves. Until the query has an answer a loader stands in for the tab, and a failed
 * read is shown within it.
 */
import { InputLabel } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { isGone } from '~/_components/ReadFailure/isGone'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { Translate } from '~/_translate/Translate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useUserNotificationsSettings } from '~/graphql/hooks/user/query/useUserNotificationsSettings'
import { HomefeedListSwitchSetting } from '../HomefeedListSwitchSetting'
import { SettingsLoader, SettingsTab } from '../SettingsTab'
import { ChatInactivitySetting } from './ChatInactivitySetting'
import { DetailNotificationSetting } from './DetailNotificationSetting'
import { GlobalNotificationsSetting } from './GlobalNotificationsSetting'
import { StyledCell } from './styledComponents'

const Question = styled('div')({ margin: '0.5rem 0 0.25rem' })
/**
 * The fixed layout makes the browser keep to the widths of the colgroup, 75, 12.5 and 12.5
 * percent, whatever the cells hold.
 */
const Table = styled('table')({
  width: '100%',
  margin: '0.5rem 0 1rem',
  tableLayout: 'fixed',
  borderCollapse: 'collapse',
})

/** Which notices reach a member, and how. */
export function NotificationsSettings({ user: { id: userId } }: { user: Pick<MemberProfile, 'id'> }) {
  const { loading, error, data: settings, refetch } = useUserNotificationsSettings({ userId })
  // An error comes first. Without one, a query that has finished and still has no settings counts
  // as isGone; while it loads, or once settings are there, nothing counts as failed.
  const failedRead = useTryAgain(error ?? (loading || settings ? undefined : isGone), refetch)

  // The loader shows only if there are neither settings nor a failure. Past this line, missing
  // settings therefore mean that there is a failure to show.
  if (!settings && !failedRead.failure) return <SettingsLoader />
  // Settings win over a failure: if a later read fails while earlier settings are still at hand,
  // the tab goes on showing them. If detailSettings is null, the table keeps its heads and has no
  // rows.
  return (
    <SettingsTab title={<Translate id="notification_settings" />}>
      {settings ? (
        <>
          <HomefeedListSwitchSetting type="notificationList" userId={userId} />
          <Question>
            <InputLabel>
              <Translate id="select_how_you_want_to_get_notified" />
            </InputLabel>
          </Question>
          <GlobalNotificationsSetting
            globalEmail={settings.globalEmail}
            globalPush={settings.globalPush}
            userId={userId}
          />
          <Table>
            <colgroup>
              <col width="75%" />
              <col width="12.5%" />
              <col width="12.5%" />
            </colgroup>
            <thead>
              <tr>
                <StyledCell as="th">
                  <Translate id="actions" />
                </StyledCell>
                <StyledCell as="th" className="center">
                  <Translate id="push" />
                </StyledCell>
                <StyledCell as="th" className="center">
                  <Translate id="email" />
                </StyledCell>
              </tr>
            </thead>
            <tbody>
              {settings.detailSettings?.map((setting) => (
                <DetailNotificationSetting
                  key={setting.name}
                  setting={setting}
                  userId={userId}
                  globalEmail={settings.globalEmail}
                  globalPush={settings.globalPush}
                />
              ))}
            </tbody>
          </Table>
          <ChatInactivitySetting userId={userId} chatInactiveTimeMinutes={settings.chatInactiveTimeMinutes} />
        </>
      ) : (
        <FailedRead {...failedRead} />
      )}
    </SettingsTab>
  )
}
