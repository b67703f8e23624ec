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
  const { subscribeToFolder, loading: isSubscribing } = useSubscribeToFolder({ folderId, roomId })
  const { unsubscribeFromFolder, loading: isUnsubscribing } = useUnsubscribeFromFolder({ folderId, roomId })
  const changeSubscription = useSubscriptionChange({
    name,
    subscribed,
    subscribe: subscribeToFolder,
    unsubscribe: unsubscribeFromFolder,
    loading: isSubscribing || isUnsubscribing,
  })
  const label = useTranslate({ id: subscribed ? 'unsubscribe_from_folder' : 'subscribe_to_folder' })
  return (
    <SubscriptionToggle
      subscribed={subscribed}
      withText={false}
      hint={`${label}: ${name}`}
      onClick={changeSubscription}
    />
  )
}
