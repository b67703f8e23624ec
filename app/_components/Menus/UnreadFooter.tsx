/*
 * Offers up to two buttons for a post's unread list: the CSV report, if the caller asks for it,
 * and a reminder, if `useIsRoomAdmin` allows it for the room. With neither, it draws nothing. The
 * reminder goes through `run`, which takes over whatever `notify` throws.
 */
import { faBell } from '@fortawesome/free-solid-svg-icons/faBell'
import { Icon } from 'kits/icons/iconIndex'
import { T5 } from 'kits/settings-theme/themeIndex'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useRenotifyPostUsers } from '~/graphql/hooks/notifications/mutations/useRenotifyPostUsers'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/query/useIsRoomAdmin'
import { FooterButton } from './FooterButton'
import { SendDownloadCSVButton } from './SendDownloadCSVButton'

export interface UnreadFooterProps {
  postId: number
  commentId?: number
  roomId?: number
  showCSVDownload?: boolean
}

/** What can be done about those who have not read a post yet. */
export function UnreadFooter({ postId, commentId, roomId, showCSVDownload }: UnreadFooterProps) {
  const mayNotify = useIsRoomAdmin({ roomId })
  const { enqueueSnackbar } = useSnackbar()
  const { run } = useAction({ failure: 'toast' })
  const { renotifyPostUsers } = useRenotifyPostUsers({ postId, commentId })
  // An answer without a truthy `renotifyPostUsers` counts as a failure even though the request
  // itself went through. Throwing skips the success message and leaves the telling to `run`.
  const notify = async () => {
    const { data } = await renotifyPostUsers()
    if (!data?.renotifyPostUsers) throw new PhraseError('reminder_not_sent', 'The reminder could not be sent.')
    enqueueSnackbar('All unread members have been notified')
  }
  return (
    <>
      {showCSVDownload && <SendDownloadCSVButton postId={postId} />}
      {mayNotify && (
        <FooterButton type="button" primary onClick={() => run(notify)}>
          <Icon icon={faBell} />
          <T5>
            <Translate id="notify_all_unread_users" />
          </T5>
        </FooterButton>
      )}
    </>
  )
}
