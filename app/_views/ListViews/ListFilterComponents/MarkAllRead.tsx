import { faCheckDouble } from '@fortawesome/free-solid-svg-icons/faCheckDouble'
import { Button } from 'kits/buttons/buttonIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'
import { useFocusPassedToList } from '~/_views/ListViews/useFocusPassedToList'
import { type MarkAllReadType, useMarkAllRead } from '~/graphql/hooks/posts/mutations/useMarkAllRead'

interface MarkAllReadProps {
  type: MarkAllReadType
  roomId?: number | string
}

/** Changes nothing itself: rows and counts follow the server's news. */
export function MarkAllRead({ type, roomId }: MarkAllReadProps) {
  const { markAllRead, loading } = useMarkAllRead({ type, roomId })
  const { enqueueError } = useErrorSnackbar()
  const handleClick = () =>
    markAllRead().catch(() =>
      enqueueError(<Translate id="mark_all_read_failed" defaultText="Nothing was marked as read. Please try again." />),
    )
  return (
    <Button
      ref={useFocusPassedToList()}
      type="button"
      tertiary
      withBorder
      width="14rem"
      text={<Translate id="mark_all_read" />}
      loading={loading}
      rightIcon={loading ? undefined : faCheckDouble}
      onClick={() => void handleClick()}
    />
  )
}
