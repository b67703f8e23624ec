/*
 * Makes the sample accounts and mini apps of the tenant and declares the shapes in which they are
 * kept. Both lists are computed from a running index, so names, states and metadata are the same
 * at each call, while times are relative to now(). Remainders of the index spread the variants
 * over the apps, such as stopped ones or those with a plugin. Apps point to their account by its
 * id, and all of them belong to account 1.
 */
import { now } from '../now.ts'

/** Who may do something with an account. */
export interface MiniAppRight {
  type: string
  value: string
}

export interface MiniAppAccount {
  id: number
  name: string
  type: 'aws'
  status: string
  createdTimestamp: number
  updatedTimestamp: number
  metadata: { domain: string }
  manageAccount: MiniAppRight
  manageApps: MiniAppRight
}

interface AppGroup {
  group_id: number
  group_name: string
}

export interface MiniApp {
  id: number
  accountId: number
  name: string
  type: string
  status: string
  progress: { completed: number; total: number }
  createdTimestamp: number
  updatedTimestamp: number
  metadata: {
    app_url?: string
    ecr_image_url?: string
    mysql_database_info?: Record<string, string | number>
    /**
     * Either a list or a record, as with the groups below, so whoever reads them has to cope with
     * both. Among the sample apps, those at an odd index have records and those at an even one
     * lists.
     */
    rooms?: string[] | Record<string, string>
    groups?: AppGroup[] | Record<string, AppGroup>
  }
  tasks: { desiredCount: number; pendingCount: number; runningCount: number; lastEvent?: string }
  pluginDetails: { id: number; custom_config_code: { title?: string; iconUrl?: string; screenType?: string } }[]
}

/** What opens accounts elsewhere, and the domains that each of them has. */
export const createAWSAccounts = (): { access: string; secret: string; domains: string[] }[] => [
  { access: 'AKIAHARBOUR', secret: 'high tide', domains: ['apps.nordlicht.example', 'crew.nordlicht.example'] },
  { access: 'AKIAINLAND', secret: 'no water', domains: [] },
]

const places = ['Kiel', 'Laboe', 'Heikendorf', 'Strande', 'Eckernförde', 'Schleswig', 'Kappeln', 'Flensburg']
const purposes = ['Apps', 'Trials', 'Archive', 'Training']
/**
 * Spread into a new object for each right of each account, so that changing one leaves the others
 * as they are.
 */
const forAdministrators = { type: 'admin', value: 'app' }

/**
 * The place changes with each account, the purpose after every eight: index 0 is 'Apps Kiel', 8 is
 * 'Trials Kiel' and 24 is 'Training Kiel'. Four purposes and eight places are enough for 32
 * accounts. The first was created 90 days ago, the last 66.
 */
export const createMiniAppAccounts = (): MiniAppAccount[] =>
  Array.from({ length: 25 }, (_, at) => ({
    id: at + 1,
    name: `${purposes[Math.floor(at / places.length)]} ${places[at % places.length]}`,
    type: 'aws',
    status: 'active',
    createdTimestamp: now() - (90 - at) * 86_400,
    updatedTimestamp: now() - (90 - at) * 86_400,
    metadata: { domain: 'apps.nordlicht.example' },
    manageAccount: { ...forAdministrators },
    manageApps: { ...forAdministrators },
  }))

const names = [
  'Berth planner',
  'Tide table',
  'Lost property',
  'Crew kitchen',
  'Fuel log',
  'Engine hours',
  'Gangway check',
]

/** What the server sets up for an app with a database of its own. */
export const databaseFor = (id: number) => ({
  database_url: `db-${id}.nordlicht.example`,
  database_port: 3306,
  database_name: `app_${id}`,
  username: `app_${id}`,
  password: `mooring-${id}`,
})

/** The first one has all that there is, the second neither a database nor a task that runs, the third nothing yet. */
export function createMiniApps(origin: string): MiniApp[] {
  const time = now() - 3600
  const event = `service app [${new Date(time * 1000).toISOString()}] has reached a steady state.`
  return Array.from({ length: 35 }, (_, at) => {
    const id = at + 101
    const isStopped = at % 5 === 1
    const hasNothing = at === 2
    // Apps that are stopped or still being built run nothing; the others have one task at an even
    // index and two at an odd one. The zero also matters further down: spreading it adds nothing,
    // which leaves out lastEvent.
    const count = isStopped || hasNothing ? 0 : 1 + (at % 2)
    // The first seven go without a number: index 6 is 'Gangway check', 7 is 'Berth planner 2' and
    // 34 is 'Gangway check 5'.
    const name = `${names[at % names.length]}${at < names.length ? '' : ` ${1 + Math.floor(at / names.length)}`}`
    const groups = [
      { group_id: 2, group_name: 'Bridge' },
      { group_id: 3, group_name: 'Galley' },
    ]
    return {
      id,
      accountId: 1,
      name,
      type: at % 3 ? 'php' : 'zip_frontend',
      status: hasNothing ? 'Building' : isStopped ? 'Stopped' : 'Running',
      progress: { completed: hasNothing ? 1 : 4, total: 4 },
      createdTimestamp: time,
      updatedTimestamp: time,
      metadata: hasNothing
        ? {}
        : {
            app_url: `https://apps.nordlicht.example/telecom/app-${id}`,
            ecr_image_url: `registry.nordlicht.example/app-${id}`,
            ...(!isStopped && { mysql_database_info: databaseFor(id) }),
            rooms: at % 2 ? { support: 'Support' } : ['Support', 'Training'],
            groups: at % 2 ? Object.fromEntries(groups.map((group) => [group.group_id, group])) : groups,
          },
      tasks: { desiredCount: count, pendingCount: 0, runningCount: count, ...(count && { lastEvent: event }) },
      pluginDetails: at % 4 ? [] : [{ id, custom_config_code: { title: name, iconUrl: `${origin}/cdn/icon.svg` } }],
    }
  })
}
