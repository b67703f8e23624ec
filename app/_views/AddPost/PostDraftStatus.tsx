import { faCloudArrowUp } from '@fortawesome/free-solid-svg-icons/faCloudArrowUp'
import { faTriangleExclamation } from '@fortawesome/free-solid-svg-icons/faTriangleExclamation'
import { Loader } from 'kits/loaders/loaderIndex'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { isOpenDraft } from '~/_components/Post/PostContext/draftStates'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { Translate } from '~/_translate/Translate'
import { DraftSavedLabel } from './DraftSavedLabel'
import { StatusLine } from './StatusLine'

const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', justifyContent: 'flex-end', gap: '0 0.5rem' })

/** Whether the server has what is being written. */
export function PostDraftStatus() {
  const { color } = useTheme()
  const { savingDraft, errorSaving, isUnsaved, isGone } = usePostContextState(
    ({ savingDraft, errorSaving, saved, isPostEdited }) => ({
      savingDraft,
      errorSaving,
      isUnsaved: !!saved && isPostEdited && !savingDraft,
      isGone: !!saved && !isOpenDraft(saved),
    }),
  )
  const [showSaved, setShowSaved] = useState(false)
  useOnChange(savingDraft, (isSaving) => !isSaving && setShowSaved(true))
  return (
    <Row role="status">
      {savingDraft && <Loader size={25} isRelative noPadding text={<Translate id="saving_draft" />} />}
      {isUnsaved && (
        <StatusLine icon={faCloudArrowUp} color={color.primary}>
          <Translate id="unsaved_draft" />
        </StatusLine>
      )}
      {showSaved && !savingDraft && !isUnsaved && !errorSaving && !isGone && <DraftSavedLabel />}
      {(errorSaving || isGone) && (
        <StatusLine icon={faTriangleExclamation} color={color.neutral[600]}>
          <Translate id={isGone ? 'draft_is_gone' : 'error_saving_draft'} />
        </StatusLine>
      )}
    </Row>
  )
}
