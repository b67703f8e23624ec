import { DELAY_REDIRECT, Prompt } from 'kits/router/LeaveGate'

/** Tells the screen that it is about to be left, and holds it a moment longer. */
export const RouteDelayedRedirect = () => <Prompt message={DELAY_REDIRECT} />
