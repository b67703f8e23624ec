import { faRss } from '@fortawesome/free-solid-svg-icons/faRss'
import { Button } from 'kits/buttons/buttonIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { useSubscribeToRoom } from '~/graphql/hooks/rooms/mutations/useSubscribeToRoom'
import { useUnsubscribeFromRoom } from '~/graphql/hooks/rooms/mutations/useUnsubscribeFromRoom'

interface SubscribeButtonProps {
  roomId: number
  /** The member is subscribed to the room. */
  active?: boolean
}

/** Turns the notifications of a room on and off. */
export function SubscribeButton({ roomId, active = false }: SubscribeButtonProps) {
  const { subscribeToRoom } = useSubscribeToRoom({ roomId })
  const { unsubscribeFromRoom } = useUnsubscribeFromRoom({ roomId })
  const { enqueueError } = useErrorSnackbar()
  const label = useTranslate({ id: 'subscribe', defaultText: 'Subscribe' })
  return (
    <Button
      type="button"
      tertiary={!active}
      width="2.5rem"
      style={{ padding: 0 }}
      rightIcon={faRss}
      title={label}
      aria-label={label}
      aria-pressed={active}
      onClick={() => void (active ? unsubscribeFromRoom() : subscribeToRoom()).catch(enqueueError)}
    />
  )
}
