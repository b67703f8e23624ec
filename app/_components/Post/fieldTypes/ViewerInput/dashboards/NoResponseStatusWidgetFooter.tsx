/*
 * The button below a list of members that reminds them all at once. There are two mutations: one
 * for those who haven't answered, one for those who gave a certain answer, and renotifyOption
 * decides between them. Each reports success with a flag; the outcome appears as a toast either
 * way, since run handles whatever remind throws.
 */
import { faBell } from '@fortawesome/free-solid-svg-icons/faBell'
import { Icon } from 'kits/icons/iconIndex'
import { T5 } from 'kits/settings-theme/themeIndex'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { FooterButton } from '~/_components/Menus/FooterButton'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useRenotifyPostUsersWhoHaventResponded } from '~/graphql/hooks/notifications/mutations/useRenotifyPostUsersWhoHaventResponded'
import { useRenotifyViewerInputUsers } from '~/graphql/hooks/notifications/mutations/useRenotifyViewerInputUsers'
import type { ResponseFilter } from '~/graphql/hooks/posts/postsHooksIndex'

interface FooterProps {
  postId: number
  renotifyOption: ResponseFilter
}

/** Reminds the members of the list above it. */
export function NoResponseStatusWidgetFooter({ postId, renotifyOption }: FooterProps) {
  const { enqueueSnackbar } = useSnackbar()
  const { run } = useAction({ failure: 'toast' })
  const { renotifyPostUsersWhoHaventResponded } = useRenotifyPostUsersWhoHaventResponded({ postId })
  // Both hooks are called on each render, though a press uses just one of them. The template turns
  // the filter into a string, as an answer needn't be one.
  const { renotifyViewerInputUsers } = useRenotifyViewerInputUsers({ postId, viewerInputValue: `${renotifyOption}` })

  // "no_response" is the filter for the silent, not an answer that someone gave. A task passes
  // "Not Started" instead and so takes the other mutation.
  const isAboutSilent = renotifyOption === 'no_response'
  const remind = async () => {
    const isDone = isAboutSilent
      ? (await renotifyPostUsersWhoHaventResponded()).data?.renotifyPostUsersWhoHaventResponded
      : (await renotifyViewerInputUsers()).data?.renotifyViewerInputUsers
    // A false flag or missing data counts as a failure, even if the request itself went through.
    // Throwing here also skips the message of success below.
    if (!isDone) throw new PhraseError('reminder_not_sent', 'The reminder could not be sent.')
    enqueueSnackbar(<Translate id={isAboutSilent ? 'all_members_notified' : 'assigned_members_notified'} />)
  }
  return (
    <FooterButton type="button" onClick={() => run(remind)}>
      <Icon icon={faBell} />
      <T5>
        <Translate id="notify_all" />
      </T5>
    </FooterButton>
  )
}
