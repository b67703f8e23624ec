import { Prompt } from 'kits/router/LeaveGate'

interface RouteLeavingGuardProps {
  when: boolean
  message?: string
}

/** Asks before a route with unsaved content is left. */
export const RouteLeavingGuard = ({
  when,
  message = 'Are you sure you want to leave this route unsaved?',
}: RouteLeavingGuardProps) => <Prompt when={when} message={message} />
