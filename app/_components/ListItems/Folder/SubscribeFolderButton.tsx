import { SubscriptionToggle, useSubscriptionChange } from '~/_components/Buttons'
import { useTranslate } from '~/_translate/useTranslate'
import { useSubscribeToFolder, useUnsubscribeFromFolder } from '~/graphql/hooks/rooms/roomsHooksIndex'

interface SubscribeFolderButtonProps {
  folderId: number
  roomId: string
  name: string
  subscribed: boolean
}

/** Turns the notifications of one folder on and off. */
export function SubscribeFolderButton({ folderId, roomId, name, subscribed }: SubscribeFolderButtonProps) {
  const { subscribeToFolder } = useSubscribeToFolder({ folderId, roomId })
  const { unsubscribeFromFolder } = useUnsubscribeFromFolder({ folderId, roomId })
  const changeSubscription = useSubscriptionChange({
    name,
    subscribed,
    subscribe: subscribeToFolder,
    unsubscribe: unsubscribeFromFolder,
  })
  const label = useTranslate({ id: subscribed ? 'unsubscribe_from_folder' : 'subscribe_to_folder' })
  return (
    <SubscriptionToggle subscribed={subscribed} withText={false} hint={`${label}: ${name}`} {...changeSubscription} />
  )
}
