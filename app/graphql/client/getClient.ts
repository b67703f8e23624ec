import { ApolloClient } from '@apollo/client'
import { LocalState } from '@apollo/client/local-state'
import { composeClientLinks } from './composeClientLinks'
import { createCache } from './createCache'
import type { LinkOptions } from './getWSLink'
import { resolvers } from './localSchema'
import { createPersistor, type Persistor } from './persistor'

export interface ClientBundle {
  client: ApolloClient
  persistor: Persistor
}

/** Its log for developer tools would keep all that is ever sent: passwords, keys, pictures of several MB. */
const keepNoLog = (client: ApolloClient) =>
  Object.assign((client as unknown as { queryManager: object }).queryManager, { mutationStore: undefined })

let bundle: ClientBundle | undefined
let lastBuild: Promise<unknown> = Promise.resolve()

async function build({ appSettings }: LinkOptions): Promise<ClientBundle> {
  const cache = createCache()
  const persistor = await createPersistor(cache)
  const link = composeClientLinks({ appSettings })
  const client = new ApolloClient({
    link,
    cache,
    localState: new LocalState({ resolvers }),
    devtools: { enabled: true },
  })
  keepNoLog(client)
  bundle?.persistor.pause()
  bundle = { client, persistor }
  return bundle
}

function relink(options: LinkOptions, current: ClientBundle): ClientBundle {
  current.client.setLink(composeClientLinks(options))
  return current
}

/** Builds the one GraphQL client, or gives it another way to the server. Builds run one after another. */
export function getClient(options: LinkOptions): Promise<ClientBundle> {
  const next = lastBuild.then(() => (options.updateLinksOnly && bundle ? relink(options, bundle) : build(options)))
  lastBuild = next.catch(() => {}) // its caller hears of the failure
  return next
}
