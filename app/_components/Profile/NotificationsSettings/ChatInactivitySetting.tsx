/*
 * Lets a member choose after how many minutes without activity the notices of chats are sent, and
 * saves each choice at once. The select shows the value it is given, is locked while a choice is
 * being saved, and tells of a failure in a snackbar.
 */
import { Select } from 'kits/form-controls/formControlsIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'
import { useSetUserChatInactiveTimeMinutes } from '~/graphql/hooks/user/mutations/useSetUserChatInactiveTimeMinutes'

const options = [
  { value: 0, label: 'Immediately' },
  { value: 1, label: "after I've been inactive for 1 minute" },
  ...[2, 5, 15, 20, 30].map((value) => ({ value, label: `after I've been inactive for ${value} minutes` })),
]

interface ChatInactivitySettingProps {
  userId: number
  /**
   * Null selects no option, which differs from 0, the choice "Immediately"; hence ?? and not ||
   * below.
   */
  chatInactiveTimeMinutes: number | null
}

/** How long the notices of chats wait for a member who is reading them. */
export function ChatInactivitySetting({ userId, chatInactiveTimeMinutes }: ChatInactivitySettingProps) {
  const { setUserChatInactiveTimeMinutes, loading } = useSetUserChatInactiveTimeMinutes({ userId })
  const { enqueueError } = useErrorSnackbar()
  return (
    <Select
      label={<Translate id="in_chat_label" />}
      options={options}
      value={chatInactiveTimeMinutes ?? ''}
      locked={loading}
      onChange={({ target }) => void setUserChatInactiveTimeMinutes(Number(target.value)).catch(enqueueError)}
    />
  )
}
