const env = import.meta.env

/** The deployment's account with the service that carries video calls, fixed when the client is built. */
export const config = {
  /**
   * An address of the tenant's server that lets members into the calls of their rooms. Without one the client does so
   * itself, by the secret below: then whoever reads the client's code can enter every call.
   */
  signingUrl: env.VITE_VIDEO_CALL_SIGNING_URL || '',
  sdkKey: env.VITE_VIDEO_CALL_SDK_KEY || '',
  sdkSecret: env.VITE_VIDEO_CALL_SDK_SECRET || '',
  /** One for all rooms. */
  password: env.VITE_VIDEO_CALL_PASSWORD || '',
  sessionKey: env.VITE_VIDEO_CALL_SESSION_KEY || '',
  role: Number(env.VITE_VIDEO_CALL_ROLE || 1),
  /** The service's host; its usual one when absent. */
  webEndpoint: env.VITE_VIDEO_CALL_WEB_ENDPOINT || undefined,
}
