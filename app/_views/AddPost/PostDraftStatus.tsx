import { faCloudArrowUp } from '@fortawesome/free-solid-svg-icons/faCloudArrowUp'
import { faTriangleExclamation } from '@fortawesome/free-solid-svg-icons/faTriangleExclamation'
import { Loader } from 'kits/loaders/loaderIndex'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { useRefusalText } from '~/_components/DraftSaving/useRefusalText'
import { isOpenDraft, isReleased } from '~/_components/Post/PostContext/draftStates'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import { Translate } from '~/_translate/Translate'
import { DraftSavedLabel } from './DraftSavedLabel'
import { StatusLine } from './StatusLine'

/** All in one place, so that a save which runs doesn't move what is being written. */
const Stack = styled('div')({ display: 'grid', placeItems: 'center end', '& > *': { gridArea: '1 / 1' } })
const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', justifyContent: 'flex-end', gap: '0 0.5rem' })
/** Without words it takes no room, and stays in the page: else some readers miss them. */
const News = styled('span')({ '&:empty': { position: 'absolute' } })

const gone = { id: 'draft_is_gone', defaultText: 'This is no longer a draft. It was published or deleted.' }
const placeGone = {
  id: 'draft_place_gone',
  defaultText: 'Its room or folder has been deleted: choose another one',
}
const notSaved = { id: 'error_saving_draft' }
const inDoubt = { id: 'arrival_unknown', defaultText: 'Not clear yet whether it has arrived' }

const released = { id: 'draft_is_out', defaultText: 'Already out or scheduled' }
const releasedBefore = {
  id: 'draft_is_out_without_changes',
  defaultText: 'Already out or scheduled, without your latest changes',
}

function findProblem({ unanswered, errorSaving, saved, state, isPostEdited, hasLostPlace }: PostContextState) {
  if (unanswered) return inDoubt
  if (hasLostPlace && !state.folderId) return placeGone
  if (isReleased(saved)) return isPostEdited ? releasedBefore : released
  if (saved && !isOpenDraft(saved)) return gone
  return errorSaving && notSaved
}

/** What screen readers say by itself: each problem once, and that the draft is saved after the first save and a problem. */
function useNews<Status>(status: Status | false | undefined) {
  const [{ isNews, last }, set] = useState({ isNews: !!status, last: status })
  useOnChange(status, (now) => set({ isNews: !!now && now !== last, last: now || last }))
  return isNews
}

/** Whether the server has what is being written. */
export function PostDraftStatus() {
  const { color } = useTheme()
  const { savingDraft, isUnsaved, problem, errorSaving, place } = usePostContextState((post) => ({
    savingDraft: post.savingDraft && !post.unanswered,
    isUnsaved: !!post.saved && post.isPostEdited && !post.unanswered && !isReleased(post.saved),
    problem: findProblem(post),
    errorSaving: post.errorSaving,
    place: post.isPrivate || `${post.state.roomId}/${post.state.folderId}`,
  }))
  const refusalText = useRefusalText()
  /** Its reason may be the room, and the member has chosen another one since. */
  const [errorElsewhere, setErrorElsewhere] = useState<Error>()
  useOnChange(place, () => setErrorElsewhere(errorSaving))
  const reason = problem === notSaved && errorSaving !== errorElsewhere ? refusalText(errorSaving) : ''
  const [showSaved, setShowSaved] = useState(false)
  useOnChange(savingDraft, (isSaving) => !isSaving && setShowSaved(true))
  const isSaved = showSaved && !savingDraft && !isUnsaved
  const isNews = useNews(problem ? problem.id + reason : isSaved && 'saved')
  const outcome = problem ? (
    <StatusLine icon={faTriangleExclamation} color={color.neutral[600]}>
      <span>
        <Translate {...problem} />
        {reason && `: ${reason}`}
      </span>
    </StatusLine>
  ) : (
    isSaved && <DraftSavedLabel />
  )
  return (
    <Stack>
      {savingDraft && (
        // no status: it comes and goes with each pause in the writing
        <Loader role="none" size={25} isRelative noPadding text={<Translate id="saving_draft" />} />
      )}
      {/* not taken out of the page meanwhile: screen readers would say it again */}
      <Row style={{ opacity: savingDraft ? 0 : 1 }}>
        {isUnsaved && (
          <StatusLine icon={faCloudArrowUp} color={color.primary}>
            <Translate id="unsaved_draft" />
          </StatusLine>
        )}
        {!isNews && outcome}
        <News role="status">{isNews && outcome}</News>
      </Row>
    </Stack>
  )
}
