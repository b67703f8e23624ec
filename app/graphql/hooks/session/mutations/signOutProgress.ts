import { createStore } from 'kits/react-tools/createStore'

interface Progress {
  loading: boolean
  /** The session may still be alive on the server. */
  error: Error | null
  /** Where the member's sign-in provider ends its own session. The member is asked about that. */
  logoutUrl: string | null
}
export const atRest: Progress = { loading: false, error: null, logoutUrl: null }

/** One for the page: whoever goes back from a sign-out that still tries is led to the same one again. */
export const signOutProgress = createStore(atRest)

/** To be emptied on each way to the sign-in, or the next sign-out on this page would begin with the question. */
export const setLogoutUrl = (logoutUrl: string | null) => signOutProgress.set({ logoutUrl })
