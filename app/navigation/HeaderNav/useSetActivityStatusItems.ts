import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import type { DropDownMenuItem } from '~/_components/Buttons'
import { statusToIconMap } from '~/_components/User/presence'
import { useUpdateUserActivity } from '~/graphql/hooks/user/mutations/useUpdateUserActivity'
import { useOnlinePresence } from '~/graphql/hooks/user/OnlinePresenceContext'

const labels = { online: 'Set available', away: 'Set away', busy: 'Set busy' }

/** The rows for the two statuses that the member hasn't got. In a call, or not heard of yet, they count as available. */
export function useSetActivityStatusItems() {
  const { status } = useOnlinePresence().userActivity
  const { updateUserActivity } = useUpdateUserActivity()
  const { enqueueError } = useErrorSnackbar()
  const current = Object.hasOwn(labels, status) ? status : 'online'
  const activityStatusItems = Object.entries(labels)
    .filter(([id]) => id !== current)
    .map(
      ([id, label]): DropDownMenuItem => ({
        id,
        label,
        icon: statusToIconMap.get(id),
        iconInCircle: true,
        secondary: true,
        onClick: () => void updateUserActivity({ action: id }).catch(enqueueError),
      }),
    )
  return { activityStatusItems }
}
