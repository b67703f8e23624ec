import { TranslatingSocket } from './TranslatingSocket'

const OLDER = 'graphql-ws'
export const NEWER = 'graphql-transport-ws'

/**
 * Offers both subprotocols. The older one stands first: older servers take the first that they are offered, newer ones
 * look for their own.
 */
export class GraphQLSocket extends TranslatingSocket {
  constructor(url: string | URL) {
    super(url, [OLDER, NEWER])
  }

  protected override speaksOlder() {
    return this.protocol === OLDER
  }
}
