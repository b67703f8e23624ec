import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { Prompt } from 'kits/router/LeaveGate'
import { ConfirmAction } from './Dialog'

interface RouteLeavingGuardProps {
  when: boolean
  message?: string
}

/** Asks before a route with unsaved content is left. */
export function RouteLeavingGuard({
  when,
  message = 'Are you sure you want to leave this route unsaved?',
}: RouteLeavingGuardProps) {
  useFetchWhenIdle(ConfirmAction) // the question must not wait for a server that is away
  return <Prompt when={when} message={message} />
}
