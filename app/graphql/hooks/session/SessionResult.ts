/** How every session operation of a signed-out visitor ends. */
export interface SessionResult {
  success: boolean
  /** Its message is shown to the member. */
  error?: Error
  /** The path that the server sends the member to. */
  redirect?: string
}

export interface AuthServer {
  type: string
  settings?: { webViewCapable?: boolean }
}
