/*
 * Takes two forms: one registers an app for an account, the other sets the title, screen type and
 * icon of an existing app. Both run through `taking`, which checks for a session, reads the ids
 * from the path and turns a thrown GraphQLError into a 403. The handlers therefore refuse by
 * throwing and return nothing of use.
 */
import { GraphQLError } from 'graphql'
import type { TenantContext } from '../context.ts'
import { databaseFor } from '../data/miniApps.ts'
import { json } from '../http.ts'
import { now } from '../now.ts'
import { findAccount, findMiniApp } from '../resolvers/plugins/miniAppAccess.ts'
import { storeUpload } from './files.ts'
import type { Exchange, Route } from './routes.ts'

/** Takes a form from those who look after the account's apps; its answer is empty. */
const taking = (path: RegExp, take: (ids: number[], exchange: Exchange, userId: number) => unknown): Route => ({
  method: 'POST',
  path,
  async answer(exchange) {
    const { res, url, userId } = exchange
    if (!userId) return json(res, { error: 'Not signed in' }, 401)
    try {
      // The path's groups become numbers in their order: `/miniapp_information/3/platform/101`
      // gives [3, 101]. The await keeps the refusals of asynchronous handlers inside this `try`.
      await take(path.exec(url.pathname)!.slice(1).map(Number), exchange, userId)
      res.writeHead(200).end()
    } catch (error) {
      // Other errors pass on to the request handler, which answers them with 500.
      if (!(error instanceof GraphQLError)) throw error
      json(res, { error: error.message }, 403)
    }
  },
})

export const miniApps = ({ data }: TenantContext): Route[] => [
  taking(/^\/apps\/(\d+)\/platform$/, ([accountId], { body }, userId) => {
    const account = findAccount(data, userId, accountId!)
    const { app_name: name, type, zip_frontend: sketch } = body
    if (!name?.trim()) throw new GraphQLError('The app needs a name')
    if (type === 'zip_frontend' && !sketch?.name) throw new GraphQLError('The package is missing')
    // Ids start at 101 and go on from the highest: 101 and 104 are followed by 105.
    const id = Math.max(100, ...data.miniApps.map((app) => app.id)) + 1
    const rooms = ['training', 'support', 'chat'].filter((kind) => body[`wants_${kind}`] === '1')
    data.miniApps.push({
      ...{ id, accountId: account.id, name, type, status: 'Building', progress: { completed: 0, total: 4 } },
      ...{ createdTimestamp: now(), updatedTimestamp: now(), pluginDetails: [] },
      metadata: { rooms, ...(body.wants_mysql === '1' && { mysql_database_info: databaseFor(id) }) },
      tasks: { desiredCount: 0, pendingCount: 0, runningCount: 0 },
    })
  }),
  taking(/^\/miniapp_information\/(\d+)\/platform\/(\d+)$/, async ([accountId, id], { body }, userId) => {
    const app = findMiniApp(data, userId, accountId!, id!)
    const { title, screenType, icon } = body
    // A file field that was left empty has no name; then the address in the form is used instead.
    const iconUrl = icon?.name ? await storeUpload(data, icon) : body.iconUrl
    app.pluginDetails = [{ id: app.id, custom_config_code: { title, screenType, iconUrl } }]
  }),
]
