import { PhraseError } from '~/_translate/PhraseError'

/** Error texts of the server that may reach the member. */
export const predefinedErrors: string[] = []

/** Some endpoints report a failure within an answer of status 200. */
export function checkFor200ErrorResponse({ res }: { res?: { error?: unknown } | null }) {
  if (!res?.error) return
  const text = String(res.error)
  if (predefinedErrors.includes(text)) throw new Error(text)
  throw new PhraseError('request_failed', 'An error occurred while making this request')
}
