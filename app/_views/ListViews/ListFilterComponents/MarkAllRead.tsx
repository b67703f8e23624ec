/*
 * A button that sends one mutation for a type of posts, optionally within a room. `useAction` runs
 * it, tells by `running` when to show the loading state, and reports a failure as a toast.
 */
import { faCheckDouble } from '@fortawesome/free-solid-svg-icons/faCheckDouble'
import { Button } from 'kits/buttons/buttonIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useFocusPassedToList } from '~/_views/ListViews/useFocusPassedToList'
import { type MarkAllReadType, useMarkAllRead } from '~/graphql/hooks/posts/mutations/useMarkAllRead'

/**
 * Made once and thrown for every failure, so the member reads this phrase and not the reason that
 * the request gave.
 */
const notMarked = new PhraseError('mark_all_read_failed', 'Nothing was marked as read. Please try again.')

interface MarkAllReadProps {
  type: MarkAllReadType
  roomId?: number | string
}

/** Changes nothing itself: rows and counts follow the server's news. */
export function MarkAllRead({ type, roomId }: MarkAllReadProps) {
  const { markAllRead } = useMarkAllRead({ type, roomId })
  const { run, running } = useAction({ failure: 'toast' })
  // The catch has to throw again: if it returned, the promise would resolve and `run` would take
  // the failure for a success.
  const mark = () =>
    markAllRead().catch(() => {
      throw notMarked
    })
  return (
    <Button
      ref={useFocusPassedToList()}
      tertiary
      withBorder
      width="14rem"
      text={<Translate id="mark_all_read" />}
      loading={running}
      rightIcon={running ? undefined : faCheckDouble}
      onClick={() => run(mark)}
    />
  )
}
