import { useHistory } from 'kits/router/AppRouter'
import { leaveUnasked } from 'kits/router/LeaveGate'
import { useEffect } from 'react'
import { isOpenDraft } from '~/_components/Post/PostContext/draftStates'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { routes } from '~/navigation/routes'

/**
 * Closes a scheduled post that is a draft again, since its schedule was cancelled here or on another device: it would look as
 * if it were out, and "Edit" would publish it.
 */
export function useLeaveDraft() {
  const isDraft = usePostContextState(({ saved }) => isOpenDraft(saved) && !saved?.scheduledDraft)
  const history = useHistory()
  useEffect(() => {
    const isInAddress = history.location.pathname.startsWith(`${routes.scheduled}/`)
    if (isDraft && isInAddress) leaveUnasked(() => history.replace(routes.scheduled))
  }, [isDraft, history])
}
