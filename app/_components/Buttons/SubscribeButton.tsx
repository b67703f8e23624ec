/*
 * Lets `active` decide both how the toggle looks and which of two mutations a press runs. It keeps
 * no state of its own, so the look changes only when the caller passes a new `active`.
 */
import { useFailureToast } from 'kits/toasts/toastIndex'
import { useSubscribeToRoom } from '~/graphql/hooks/rooms/mutations/useSubscribeToRoom'
import { useUnsubscribeFromRoom } from '~/graphql/hooks/rooms/mutations/useUnsubscribeFromRoom'
import { SubscriptionToggle } from './SubscriptionToggle'

interface SubscribeButtonProps {
  roomId: number
  /** The member is subscribed to the room. */
  active?: boolean
}

/** Turns the notifications of a room on and off. */
export function SubscribeButton({ roomId, active = false }: SubscribeButtonProps) {
  // Hooks can't be called conditionally, so both are set up and the press chooses.
  const { subscribeToRoom } = useSubscribeToRoom({ roomId })
  const { unsubscribeFromRoom } = useUnsubscribeFromRoom({ roomId })
  const { attempt } = useFailureToast('subscription-failed')
  return (
    <SubscriptionToggle
      subscribed={active}
      withText={false}
      onClick={() => attempt(active ? unsubscribeFromRoom : subscribeToRoom)}
    />
  )
}
