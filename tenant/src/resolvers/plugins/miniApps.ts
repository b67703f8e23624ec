import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { MiniApp, MiniAppRight } from '../../data/miniApps.ts'
import { now } from '../../now.ts'
import { administratorsOnly } from '../accountRights.ts'
import { pageOf } from '../pageOf.ts'
import { findAccount, findMiniApp, seesAccount } from './miniAppAccess.ts'

type Cursor = { page?: number; lastId?: number }
type Chosen = { accountId: number; miniAppId: number }
type Keys = { access: string; secret: string }
type NewAccount = Keys & { name: string; domain: string; manageAccount: MiniAppRight; manageApps: MiniAppRight }

const PAGE_SIZE = 20

/** What is under way goes one step further each time that somebody looks at it. */
function goOn(app: MiniApp) {
  const { tasks, progress } = app
  if (progress.completed < progress.total) progress.completed++
  else if (tasks.pendingCount) {
    Object.assign(tasks, { pendingCount: 0, runningCount: tasks.desiredCount })
    app.status = 'Running'
  }
}

export const miniApps = ({ data }: TenantContext) => {
  const findKeys = ({ access, secret }: Keys) =>
    data.awsAccounts.find((keys) => keys.access === access && keys.secret === secret)
  const find = ({ accountId, miniAppId }: Chosen, { userId }: Caller) => findMiniApp(data, userId, accountId, miniAppId)
  const noteEvent = (app: MiniApp, text: string) => {
    app.tasks.lastEvent = `service app [${new Date().toISOString()}] ${text}`
    app.updatedTimestamp = now()
    return structuredClone(app)
  }
  return {
    getMiniAppAccounts({ cursor }: { cursor?: Cursor }, { userId }: Caller) {
      const seen = data.miniAppAccounts.filter((account) => seesAccount(data, userId, account))
      const page = pageOf(seen, { pageSize: PAGE_SIZE, cursor })
      return { accounts: page.entries, cursor: page.cursor }
    },
    getMiniApps({ input: { accountId, cursor } }: { input: Chosen & { cursor?: Cursor } }, { userId }: Caller) {
      const account = findAccount(data, userId, accountId)
      const all = data.miniApps.filter((app) => app.accountId === account.id)
      const page = pageOf(all, { pageSize: PAGE_SIZE, cursor })
      const apps = structuredClone(page.entries)
      page.entries.forEach(goOn)
      return { apps, cursor: page.cursor }
    },
    getMiniAppById({ input }: { input: Chosen }, caller: Caller) {
      const app = find(input, caller)
      const seen = structuredClone(app)
      goOn(app)
      return seen
    },
    verifyAWSAccount: administratorsOnly(data)(({ input }: { input: Keys }) => {
      const found = findKeys(input)
      return { verified: !!found, domains: found?.domains ?? [] }
    }),
    createAWSMiniAppAccount: administratorsOnly(data)(({ input }: { input: NewAccount }) => {
      const { name, domain, manageAccount, manageApps } = input
      if (!findKeys(input)?.domains.includes(domain)) throw new GraphQLError('These keys don’t open this domain')
      const id = Math.max(0, ...data.miniAppAccounts.map((account) => account.id)) + 1
      const times = { createdTimestamp: now(), updatedTimestamp: now() }
      const metadata = { domain }
      data.miniAppAccounts.push({
        ...{ id, name, type: 'aws', status: 'active', metadata, manageAccount, manageApps },
        ...times,
      })
      return id
    }),
    startMiniAppTask({ input }: { input: Chosen & { taskCount?: number } }, caller: Caller) {
      const app = find(input, caller)
      const { taskCount = 0 } = input
      if (taskCount < 1) throw new GraphQLError('At least one task has to run')
      Object.assign(app, { status: 'Deploying' })
      Object.assign(app.tasks, { desiredCount: taskCount, pendingCount: taskCount })
      return noteEvent(app, `has started ${taskCount} tasks.`)
    },
    stopMiniAppTask({ input }: { input: Chosen }, caller: Caller) {
      const app = find(input, caller)
      Object.assign(app, { status: 'Stopped' })
      Object.assign(app.tasks, { desiredCount: 0, pendingCount: 0, runningCount: 0 })
      return noteEvent(app, 'has stopped all tasks.')
    },
    setMiniAppEndpoint({ input }: { input: Chosen & { endpoint: string } }, caller: Caller) {
      const app = find(input, caller)
      const { domain } = findAccount(data, caller.userId, input.accountId).metadata
      app.metadata.app_url = new URL(input.endpoint, `https://${domain}`).href
      return structuredClone(app)
    },
    setMiniAppGroupPermissions({ input }: { input: Chosen & { groupIds: number[] } }, caller: Caller) {
      const app = find(input, caller)
      const groups = input.groupIds.map((groupId) => {
        const group = data.groups.find(({ id }) => id === groupId)
        if (!group) throw new GraphQLError('There is no such group')
        return { group_id: groupId, group_name: group.name }
      })
      const isList = Array.isArray(app.metadata.groups)
      app.metadata.groups = isList ? groups : Object.fromEntries(groups.map((group) => [group.group_id, group]))
      return structuredClone(app)
    },
    deleteMiniApp({ input }: { input: Chosen }, caller: Caller) {
      data.miniApps.splice(data.miniApps.indexOf(find(input, caller)), 1)
      return true
    },
  }
}
