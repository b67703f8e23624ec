import { getRestClient } from '~/_helpers/getRestClient'

interface LoginFailureReport {
  params: { error: string; username?: string }
}

/** Tells the server of a failed sign-in. Nobody waits for it, and nothing comes of a report that fails itself. */
const trackExternalLoginFailure = (report: LoginFailureReport) => {
  getRestClient()
    .put('/failedSSOlogin/1/track.json', report)
    .catch(() => {})
}

export const useTrackExternalLoginFailure = () => ({ trackExternalLoginFailure })
