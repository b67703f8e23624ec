import { useAskBeforeClosing, useCloseEnclosingModal } from 'kits/editor/modals/modalIndex'
import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { useLatest } from 'kits/react-tools/useLatest'
import { Prompt } from 'kits/router/LeaveGate'
import { createContext, useCallback, useContext } from 'react'
import type { Location } from 'react-router'
import { ConfirmAction } from './Dialog'

/** True within what stays over a change of the route: the guards there only ask when it is closed. */
export const StaysOverRoutes = createContext(false)

interface RouteLeavingGuardProps {
  /**
   * A function is asked at the moment of leaving: fields may still hold back what was typed last. It gets the location
   * that the route changes to, and none when the modal around is closed.
   */
  when: boolean | ((next?: Location) => boolean)
  message?: string
  /** Drops what outlasts its screen, once the member has agreed to leave that. It stays the same. */
  onLeft?: () => void
}

/** Asks before unsaved content is left: by another route, which closes the modal around, or with that modal. */
export function RouteLeavingGuard({
  when,
  message = 'Are you sure you want to leave this route unsaved?',
  onLeft,
}: RouteLeavingGuardProps) {
  useFetchWhenIdle(ConfirmAction) // the question must not wait for a server that is away
  const latest = useLatest(when)
  const isUnsaved = useCallback(
    (next?: Location) => {
      const { current } = latest
      return typeof current === 'function' ? current(next) : current
    },
    [latest],
  )
  useAskBeforeClosing({ message, when: isUnsaved })
  const closeModal = useCloseEnclosingModal()
  return !useContext(StaysOverRoutes) && <Prompt message={message} when={isUnsaved} onLeft={onLeft ?? closeModal} />
}
