import { useLatest } from 'kits/react-tools/useLatest'
import { useHistory } from 'kits/router/AppRouter'
import { useEffect, useRef } from 'react'
import type { Location } from 'react-router'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'

interface LeavingQuestionProps {
  /** Asked at the moment of leaving. */
  isUnsaved: () => boolean
  onLeave: () => void
}

/** The browser's buttons and links lead out of the dialog around as well, after a question where something was entered. */
export function LeavingQuestion({ isUnsaved, onLeave }: LeavingQuestionProps) {
  const history = useHistory()
  const latest = useLatest(onLeave)
  /** Where the member wants to go. A screen below that moves on unasked doesn't close the dialog. */
  const wanted = useRef<string>(undefined)
  useEffect(
    () =>
      history.listen(({ location }) => {
        if (location.pathname === wanted.current) latest.current()
      }),
    [history, latest],
  )
  const when = (next?: Location) => {
    wanted.current = next?.pathname
    return isUnsaved()
  }
  return <UnsavedWorkGuard when={when} />
}
