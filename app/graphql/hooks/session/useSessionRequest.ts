import { isUnanswered } from 'kits/http/HttpError'
import { useState } from 'react'
import { PhraseError } from '~/_translate/PhraseError'
import { CONFIG } from '~/config/config'
import type { SessionResult } from './SessionResult'

/** What a visitor is told when a request fails for reasons of its own. */
export const askForHelp = (id: string, issue: string) =>
  new PhraseError(id, `${issue}  Please contact ${CONFIG.supportEmail} for help.`, { email: CONFIG.supportEmail })

export const refused = (reason: string): SessionResult => ({ success: false, error: new Error(reason) })

/** One request of a signed-out visitor: it never throws, and every road ends with a result. */
export function useSessionRequest<Values>(send: (values: Values) => Promise<SessionResult>, defaultError: Error) {
  const [loading, setLoading] = useState(false)
  const [error, setError] = useState<Error | null>(null)

  const run = async (values: Values): Promise<SessionResult> => {
    setLoading(true)
    setError(null)
    const result = await send(values).catch((failure) => ({
      success: false,
      error: isUnanswered(failure) ? failure : defaultError,
    }))
    setError(result.error ?? null)
    setLoading(false)
    return result
  }
  return { run, loading, error }
}
