import { TranslatingSocket } from '../websocket/TranslatingSocket'

const base64url = (text: string) => btoa(text).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '')

/** AppSync takes the key of a connection as the name of a subprotocol, and each query as text. */
export const appSyncSocket = (authorization: { host: string; 'x-api-key': string }) =>
  class AppSyncSocket extends TranslatingSocket {
    constructor(url: string | URL) {
      super(url, ['graphql-ws', `header-${base64url(JSON.stringify(authorization))}`])
    }

    protected override speaksOlder() {
      return true
    }

    protected override startPayload({ query, variables, extensions }: Record<string, unknown>) {
      return { data: JSON.stringify({ query, variables }), extensions }
    }
  }
