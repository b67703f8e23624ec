/*
 * Shows the bar that publishes an edit and, apart from it, the toast while a publication is being
 * saved. `PublishChanges` holds the publication's state and hands its function and its last
 * failure to the button. The button doesn't call that function directly but passes it through
 * `useFilesFirst`, whose notice shares the bar with the failure.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { SavingToast } from 'kits/toasts/toastIndex'
import { useFilesFirst } from '~/_components/Post/InFlightAttachments/useFilesFirst'
import { NotPublished } from '~/_components/Post/NotPublished'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { ButtonBar } from '~/_components/RecordForm/ButtonBar'
import { Translate } from '~/_translate/Translate'
import { LeavingQuestion } from './LeavingQuestion'
import { usePublishChanges } from './usePublishChanges'

const savingMessage = (
  <span>
    <Translate id="saving_post" />
    ...
  </span>
)

interface PublishChangesButtonProps {
  onPress: () => void
  /** Why the changes are not out. */
  failed?: { failure: unknown }
}

/** Of the post above, whose column stands in the middle of its card. */
const asWideAsFields = { paddingInline: 'max(1rem, 50% - 17.75rem)' }

/** The button that ends an edit, with what keeps it from doing so. */
function PublishChangesButton({ onPress, failed }: PublishChangesButtonProps) {
  // Uploads that are pending don't count here, so with nothing else changed the button is
  // disabled, while `LeaveEditButton` already offers to discard them.
  const hasChanges = usePostContextState((post) => post.isPostEdited || post.unsavedChapters.length > 0)
  // A `notice` takes the place of the failure message, so that the two never stand in the bar
  // together.
  const { publishWithFiles, notice } = useFilesFirst(onPress)
  return (
    <ButtonBar style={asWideAsFields}>
      {notice}
      {failed && !notice && (
        <ErrorMessageBox>
          <NotPublished {...failed} />
        </ErrorMessageBox>
      )}
      <Button center text={<Translate id="publish_changes" />} disabled={!hasChanges} onClick={publishWithFiles} />
      <LeavingQuestion />
    </ButtonBar>
  )
}

export default function PublishChanges() {
  const isEdited = usePostContextState(({ mode }) => mode === ModeTypes.edit)
  // Called here and not in the button, because the button goes with the edit mode: a publication
  // that outlasts the edit keeps its state and its toast.
  const { publishChanges, isPublishing, failed } = usePublishChanges()
  return (
    <>
      {isEdited && <PublishChangesButton onPress={publishChanges} failed={failed} />}
      {isPublishing && <SavingToast message={savingMessage} />}
    </>
  )
}
