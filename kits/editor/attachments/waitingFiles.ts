import { createStore } from 'kits/react-tools/createStore'

/** How many files have been picked in an open dialog, and not sent yet. */
export const waitingFiles = createStore({ count: 0 })
