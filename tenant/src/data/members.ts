import { now } from '../now.ts'
import type { BadgeAward } from './badges.ts'
import { groupIdsOf } from './groups.ts'
import { fieldsWith, fillProfile } from './profiles.ts'

export interface Member {
  id: number
  displayName: string
  username: string
  password: string
  /** All addresses, joined by commas. */
  email: string
  emails: { id: number; address: string; valid: boolean; primary: boolean; showInProfile: boolean }[]
  avatarSrc: string
  adminLevel: 'super' | 'app' | 'team' | 'none'
  /** "<code>-<region>" of a language that the tenant offers; the tenant's default language without it. */
  languageCode?: string
  external: boolean
  disabled: boolean
  /** Has not chosen a password yet. */
  isInvited?: boolean
  groupIds: number[]
  badges: BadgeAward[]
  /** The type of the sign-in server that knows the member; this tenant's own passwords without it. */
  authType?: string
  /** The form of the profile. */
  form: { id: number }
  /** By name of the profile's field. */
  customFormFields: Record<string, { name: string; value: unknown }>
  /** Who is told of the member's posts. */
  followerIds: number[]
  /** The rooms whose posts make up the home feed. */
  homefeedRoomIds: number[]
  /** To whom the member reports. */
  managerIds: number[]
  /** As whom the member may act, whatever the own rights. */
  actsAsIds: number[]
  /** Posts from before are read, whoever is in their `views`; Unix seconds. */
  readUntil: number
  clientSettings: ClientSettings
  notificationSettings: NotificationSettings
  [field: string]: unknown
}

/** What a member set in the client; its id is the member's. */
interface ClientSettings {
  id: number
  tutorials: Record<string, unknown>
  rooms: Record<string, unknown>
  homefeedList: 'postList' | 'notificationList'
  termsAndConditionsAccepted: boolean
  redesignTutorials: { type: string; value: boolean }[]
}

/** Which notices reach a member how; its id is the member's. */
interface NotificationSettings {
  id: number
  globalEmail: boolean
  globalPush: boolean
  detailSettings: { name: string; email: boolean; push: boolean }[]
  chatInactiveTimeMinutes: number
}

export type Account = Pick<Member, 'displayName' | 'username' | 'adminLevel'> & Partial<Member>

const withJob = (job: string, about?: string) => ({
  customFormFields: fieldsWith({ job_title: job, ...(about && { biography: `<p>${about}</p>` }) }),
})

/** The accounts that the README names; each one's password is its user name. */
const accounts: Account[] = [
  {
    displayName: 'Ada Lindqvist',
    username: 'ada',
    adminLevel: 'super',
    readUntil: 0,
    ...withJob('Managing director', 'Came aboard for one summer. That was 21 years ago.'),
  },
  {
    displayName: 'Ben Okafor',
    username: 'ben',
    adminLevel: 'none',
    managerIds: [3],
    ...withJob('Engineer', 'Ask me about engines, first aid, and where to get coffee at four in the morning.'),
  },
  {
    displayName: 'Chiara Rossi',
    username: 'chiara',
    adminLevel: 'app',
    actsAsIds: [1],
    managerIds: [1],
    ...withJob('Operations', 'If a ship is late, I know why. If she is early, I take the credit.'),
  },
  {
    displayName: 'Dmitri Halonen',
    username: 'dmitri',
    adminLevel: 'team',
    actsAsIds: [2],
    managerIds: [3],
    ...withJob('Harbour master', 'Forty ships, eleven berths, and a good pencil.'),
  },
  {
    displayName: 'Eva Brandt',
    username: 'eva',
    adminLevel: 'none',
    languageCode: 'de-DE',
    managerIds: [3],
    ...withJob('Chief steward', 'Ich kenne jede Kabine und fast jeden Stammgast.'),
  },
  { displayName: 'Farid Nazari', username: 'farid', adminLevel: 'none', external: true, managerIds: [4] },
]

/** Comes from a synchronised directory, and signs in at the identity provider. */
const greta = {
  displayName: 'Greta Holm',
  username: 'greta',
  adminLevel: 'none' as const,
  authType: 'saml20sp',
  syncUser: true,
  managerIds: [1],
  ...withJob('Head of finance'),
}

/** The platform's own people use it in every tenant. */
const appSupport = { displayName: 'App Support', username: 'AppSupport', adminLevel: 'app' as const }

const firstNames = 'Aino Bao Carlos Dina Emre Freya Goran Hana Idris Julia Kofi Lena Mateo Nadia Oskar'.split(' ')
const lastNames = 'Berg Costa Dahl Eriksen Fischer Gupta Horvat Ivanov Jensen Kaya'.split(' ')

const CREW = 144
const TEAM = 8
/** The last forty report to the one before them. */
const refitHead = CREW - 41
/** The crew works in teams, whose heads report to Ben, Dmitri or Eva. */
function managerIdOf(place: number) {
  const head = place > refitHead ? refitHead : place - (place % TEAM)
  return place === head ? [2, 4, 5][(head / TEAM) % 3]! : accounts.length + head + 1
}

/** The crew around the named accounts: 144 people, each with a name of their own. Two of them have left. */
const crew = firstNames
  .flatMap((first) => lastNames.map((last) => [first, last]))
  .slice(0, CREW)
  .map((names, place) => ({
    displayName: names.join(' '),
    username: names.join('.').toLowerCase(),
    adminLevel: 'none' as const,
    disabled: [20, 21].includes(place),
    managerIds: [managerIdOf(place)],
    // one of a kind, who has a badge for it
    ...(place === 8 && withJob('Harbour pilot')),
  }))

const notices = [
  'subscribed_search',
  'subscribed_members',
  'subscribed_posts',
  'subscribed_rooms_folders',
  'added_to_room',
  'chat',
  'mentions',
  'likes',
  'task_assigned',
]

const createClientSettings = (id: number): ClientSettings => ({
  id,
  tutorials: {},
  rooms: {},
  homefeedList: 'postList',
  termsAndConditionsAccepted: true,
  redesignTutorials: [{ type: 'main', value: true }],
})

const createNotificationSettings = (id: number): NotificationSettings => ({
  id,
  globalEmail: true,
  globalPush: true,
  detailSettings: notices.map((name) => ({ name, email: name !== 'likes', push: true })),
  chatInactiveTimeMinutes: 5,
})

const jobs = ['Deckhand', 'Engineer', 'Cook', 'Steward', 'Pilot']
const offices = ['Head office', 'On board', 'North quay']

/** What members have told of themselves. Some of the crew have no picture behind their portrait. */
const profileOf = (origin: string, index: number, { customFormFields }: Account) => ({
  backgroundUrl: index < accounts.length || index % 6 < 3 ? `${origin}/cdn/backgrounds/${index % 4}.svg` : undefined,
  customFormFields: {
    ...fieldsWith({
      job_title: jobs[index % jobs.length],
      mobile_number: `+49 40 555 ${1000 + index}`,
      my_office: offices[index % offices.length],
    }),
    ...customFormFields,
  },
})

/** Fills an account up to the member that it belongs to; `index` is the place among all members. */
export function createMember(origin: string, account: Account, index: number): Member {
  const email = account.email ?? `${account.username}@nordlicht.example`
  return {
    id: index + 1,
    password: account.username,
    firstName: account.displayName.split(' ')[0],
    lastName: account.displayName.split(' ')[1],
    email,
    emails: [
      {
        id: index + 1,
        address: email,
        valid: true,
        primary: true,
        showInProfile: true,
      },
    ],
    form: { id: 1 },
    customFormFields: {},
    followerIds: [],
    managerIds: [],
    actsAsIds: [],
    readUntil: now() - 60,
    clientSettings: createClientSettings(index + 1),
    notificationSettings: createNotificationSettings(index + 1),
    alias: account.username,
    avatarSrc: `${origin}/cdn/members/${index + 1}.svg`,
    external: false,
    disabled: false,
    status(this: Member) {
      if (this.disabled) return 'disabled'
      return this.isInvited ? 'pending' : 'active'
    },
    syncUser: false,
    homefeedRoomIds: [],
    groupIds: groupIdsOf(index + 1),
    badges: [],
    ...account,
  }
}

const daysAgo = (days: number) => new Date((now() - days * 86_400) * 1000).toISOString().slice(0, 16).replace('T', ' ')

/** When somebody came in first and last, as reports write it. Each tenth member has yet to come. */
const visitsOf = (index: number) =>
  index % 10 !== 9 && {
    firstLoginTimestamp: daysAgo(900 - index * 5.3),
    lastActivityTimestamp: daysAgo((index ** 2 % 31) + index / 150),
  }

export function createMembers(origin: string) {
  // New ones go to the end, so that the others keep their ids. What a tenant changes is its own.
  const members = structuredClone([...accounts, ...crew, greta, appSupport]).map((account, index) =>
    createMember(origin, { ...account, ...visitsOf(index), ...profileOf(origin, index, account) }, index),
  )
  fillProfile(members.find(({ username }) => username === 'farid')!, origin)
  return members
}

/** As fields that mention members hold them. */
export const mentionOf = ({ id, alias }: Member) => ({ user_id: id, alias })

/** Whether a field that mentions members names this one, or one of the groups. */
export const isNamedIn = (value: unknown, { id, groupIds }: Member) =>
  ((value || []) as { user_id?: number; group_id?: number }[]).some(
    ({ user_id, group_id }) => user_id === id || groupIds.includes(group_id!),
  )
