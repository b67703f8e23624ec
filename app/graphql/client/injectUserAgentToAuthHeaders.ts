import { getSessionHeaders } from 'kits/session-native/sessionHeaders'

/** A browser adds no headers of ours to a websocket, so they travel as the connection's parameters. */
export const injectUserAgentToAuthHeaders = (): Record<string, string> => ({
  ...getSessionHeaders(),
  'user-agent': navigator.userAgent ?? '',
})
