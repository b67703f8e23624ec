/*
 * Draws one table row for a kind of notice, with a switch for push and one for email. What a
 * switch shows is worked out from the kind's own setting and the master switch of the same
 * channel, while a change is saved for the kind alone. A failure to save goes to the error
 * snackbar.
 */
import { Switch } from 'kits/form-controls/formControlsIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { useSetUserNotificationSetting } from '~/graphql/hooks/user/mutations/useSetUserNotificationSetting'
import type { useUserNotificationsSettings } from '~/graphql/hooks/user/query/useUserNotificationsSettings'
import { StyledCell } from './styledComponents'

type NotificationSettings = NonNullable<ReturnType<typeof useUserNotificationsSettings>['data']>

/**
 * A name without an entry is shown as it came, so a new kind still gets a row and only lacks a
 * readable label.
 */
const nameMap: Record<string, string> = {
  subscribed_search: 'Subscribed searches',
  subscribed_members: 'Subscribed members',
  subscribed_posts: 'Subscribed posts',
  subscribed_rooms_folders: 'Subscribed rooms and folders',
  added_to_room: 'Added to a room',
  chat: 'Subscribed chat rooms',
  mentions: 'Mentions',
  likes: 'Likes',
  task_assigned: 'Tasks assigned',
}

interface DetailNotificationSettingProps extends Pick<NotificationSettings, 'globalEmail' | 'globalPush'> {
  setting: NonNullable<NotificationSettings['detailSettings']>[number]
  userId: number
}

/** One kind of notices. Its switches can be set before the master switches are on. */
export function DetailNotificationSetting({
  setting: { name, email, push },
  userId,
  globalEmail,
  globalPush,
}: DetailNotificationSettingProps) {
  const { setUserNotificationSetting } = useSetUserNotificationSetting({ userId, settingName: name ?? '' })
  const { enqueueError } = useErrorSnackbar()
  const label = ownValue(nameMap, name) ?? name
  // A switch shows as on only if master and own setting both are: globalPush false with push true
  // shows off. The order, push before email, has to match the heads of the table in
  // NotificationsSettings. The captions come from hooks, so they have to be read here on each
  // render and not under a condition.
  const switches = [
    { settingType: 'push', caption: useTranslate({ id: 'push' }), isOn: globalPush && push },
    { settingType: 'email', caption: useTranslate({ id: 'email' }), isOn: globalEmail && email },
  ] as const
  // The switches have no visible text of their own, so each gets a spoken name from row and
  // column, such as "Likes" followed by the caption of push.
  return (
    <tr>
      <StyledCell as="td">{label}</StyledCell>
      {switches.map(({ settingType, caption, isOn }) => (
        <StyledCell key={settingType} as="td" className="right">
          <Switch
            aria-label={`${label}: ${caption}`}
            checked={!!isOn}
            onChange={(_, active) => void setUserNotificationSetting({ settingType, active }).catch(enqueueError)}
          />
        </StyledCell>
      ))}
    </tr>
  )
}
