import { useAskBeforeClosing } from 'kits/editor/modals/modalIndex'
import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { Prompt } from 'kits/router/LeaveGate'
import { ConfirmAction } from './Dialog'

interface RouteLeavingGuardProps {
  when: boolean
  message?: string
}

/** Asks before unsaved content is left: by another route, or with the modal that it stands in. */
export function RouteLeavingGuard({
  when,
  message = 'Are you sure you want to leave this route unsaved?',
}: RouteLeavingGuardProps) {
  useFetchWhenIdle(ConfirmAction) // the question must not wait for a server that is away
  useAskBeforeClosing(when && message)
  return <Prompt when={when} message={message} />
}
