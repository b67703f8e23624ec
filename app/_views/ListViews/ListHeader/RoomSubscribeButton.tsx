/*
 * Joins a room's two mutations to the shared subscription toggle: the caller says whether the
 * member is subscribed, and useSubscriptionChange makes the toggle's remaining props from that,
 * the room's name and the mutations.
 */
import { SubscriptionToggle, useSubscriptionChange } from '~/_components/Buttons'
import { useSubscribeToRoom } from '~/graphql/hooks/rooms/mutations/useSubscribeToRoom'
import { useUnsubscribeFromRoom } from '~/graphql/hooks/rooms/mutations/useUnsubscribeFromRoom'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'

interface RoomSubscribeButtonProps {
  roomId: number
  subscribed: boolean
  noText?: boolean
}

/** Turns the member's notifications of a room on and off. */
export function RoomSubscribeButton({ roomId, subscribed, noText = false }: RoomSubscribeButtonProps) {
  // Asked for the name alone, which the message about a change puts in quotes.
  const { data: room } = useRoom({ roomId })
  const { subscribeToRoom } = useSubscribeToRoom({ roomId })
  const { unsubscribeFromRoom } = useUnsubscribeFromRoom({ roomId })
  const changeSubscription = useSubscriptionChange({
    name: room.name,
    subscribed,
    subscribe: subscribeToRoom,
    unsubscribe: unsubscribeFromRoom,
    anchorOrigin: { vertical: 'bottom', horizontal: 'center' }, // at the top it would cover this very button
  })
  // The spread comes last, so what the hook returns wins over a prop of the same name before it.
  return <SubscriptionToggle subscribed={subscribed} withText={!noText} width="fit-content" {...changeSubscription} />
}
