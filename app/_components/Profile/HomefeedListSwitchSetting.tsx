import { Checkbox, CheckboxVariant } from 'kits/form-controls/formControlsIndex'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { Translate } from '~/_translate/Translate'
import { useSetUserClientHomefeedSettings } from '~/graphql/hooks/user/mutations/useSetUserClientHomefeedSettings'
import { useUserClientSettings } from '~/graphql/hooks/user/query/useUserClientSettings'

interface HomefeedListSwitchSettingProps {
  type: 'postList' | 'notificationList'
  userId: number
}

/** Makes a list what the member's home opens with. Only the switch of another list ends that. */
export function HomefeedListSwitchSetting({ type, userId }: HomefeedListSwitchSettingProps) {
  const { error, data, isAnswered, refetch } = useUserClientSettings({ userId, fetchPolicy: 'cache-and-network' })
  const { setUserClientHomefeedSettings } = useSetUserClientHomefeedSettings({ userId })
  const { enqueueError } = useErrorSnackbar()
  const failedRead = useTryAgain(error, refetch)

  if (!isAnswered)
    return failedRead.failure ? <FailedRead {...failedRead} /> : <ContentLoader width="100%" height="3rem" />
  return (
    <Checkbox
      variant={CheckboxVariant.switch}
      label={<Translate id="set_as_default_homefeed_view" />}
      inlineLabel
      padded
      checked={data.homefeedList === type}
      onChange={({ target }) => {
        if (target.checked) setUserClientHomefeedSettings(type).catch(enqueueError)
      }}
    />
  )
}
