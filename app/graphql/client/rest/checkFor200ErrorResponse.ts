/** Error texts of the server that may reach the member. */
export const predefinedErrors: string[] = []

/** Some endpoints report a failure within an answer of status 200. */
export function checkFor200ErrorResponse({ res }: { res?: { error?: unknown } | null }) {
  if (!res?.error) return
  const text = String(res.error)
  throw new Error(predefinedErrors.includes(text) ? text : 'An error occurred while making this request')
}
