/*
 * Ends an edit by switching the post back to view mode, and tells by its text whether something
 * would be discarded. The text follows the state of the post context, while the press reads the
 * store itself, so it works with what holds at that moment. When an earlier publication is still
 * without an answer, the press first looks up what became of it.
 */
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { Translate } from '~/_translate/Translate'

/** As wide as the longer text, so that the first change moves nothing under who types it. */
const Texts = styled('span')({
  display: 'grid',
  justifyItems: 'center',
  '& > *': { gridArea: '1 / 1' },
  '& > [data-unseen]': { visibility: 'hidden' },
})

const alreadyOut = (
  <Translate
    id="changes_already_out"
    defaultText="Your changes are published already. You can still edit the post again."
  />
)

/** Goes back to reading the post, without what was changed. */
export function LeaveEditButton() {
  const hasChanges = usePostContextState(
    ({ isPostEdited, hasPendingUploads, unsavedChapters }) =>
      isPostEdited || hasPendingUploads || unsavedChapters.length > 0,
  )
  const post = usePostContextStore()
  const { enqueueSnackbar } = useSnackbar()
  const { run } = useAction({ failure: 'toast' })

  const leave = async () => {
    const { unanswered, lookUp, hasArrived, setMode } = post.get()
    if (unanswered) {
      // If the lookup rejects, `setMode` isn't reached: the member stays in the edit with the
      // changes in place, and `run` reports the failure as a toast.
      await lookUp()
      // `post.get()` is called afresh because the lookup may have replaced `saved`; the values
      // taken out above are from before it.
      if (hasArrived(unanswered, post.get().saved!)) enqueueSnackbar(alreadyOut)
    }
    setMode(ModeTypes.view)
  }
  return (
    <Button
      secondary
      width="fit-content"
      text={
        <Texts>
          <span data-unseen={hasChanges || undefined}>
            <Translate id="view_post" />
          </span>
          <span data-unseen={!hasChanges || undefined}>
            <Translate id="discard_changes" />
          </span>
        </Texts>
      }
      rightIcon={faXmark}
      onClick={() => run(leave)}
    />
  )
}
