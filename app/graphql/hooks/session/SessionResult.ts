/** How every session operation of a signed-out visitor ends. */
export interface SessionResult {
  success: boolean
  /** Its message is shown to the member. */
  error?: Error
  /** What was typed can't be sent: the server knows nothing of it. */
  isUnsent?: boolean
  /** The path that the server sends the member to. */
  redirect?: string
  /** Of the app finder: the tenants that know the member. */
  foundDomains?: AppSite[]
}

export interface AppSite {
  id: number | string
  app_name?: string
  /** Host name, without a scheme. */
  domain_name: string
}

export interface AuthServer {
  type: string
  settings?: { webViewCapable?: boolean }
}
