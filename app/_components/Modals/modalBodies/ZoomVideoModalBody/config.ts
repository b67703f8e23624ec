// Settings are read one by one: a file that takes `import.meta.env` as a whole carries all of them, the secret included.
const signingUrl: string = import.meta.env.VITE_VIDEO_CALL_SIGNING_URL || ''

/** The deployment's account with the service that carries video calls, fixed when the client is built. */
export const config = {
  /**
   * An address of the tenant's server that lets members into the calls of their rooms. Without one the client does so
   * itself, by the secret below: then whoever reads the client's code can enter every call.
   */
  signingUrl,
  sdkKey: import.meta.env.VITE_VIDEO_CALL_SDK_KEY || '',
  sdkSecret: signingUrl ? '' : import.meta.env.VITE_VIDEO_CALL_SDK_SECRET || '',
  /** One for all rooms. */
  password: signingUrl ? '' : import.meta.env.VITE_VIDEO_CALL_PASSWORD || '',
  sessionKey: import.meta.env.VITE_VIDEO_CALL_SESSION_KEY || '',
  role: Number(import.meta.env.VITE_VIDEO_CALL_ROLE || 1),
  /** The service's host; its usual one when absent. */
  webEndpoint: import.meta.env.VITE_VIDEO_CALL_WEB_ENDPOINT || undefined,
}
