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
  groupIds: number[]
  /** The type of the sign-in server that knows the member; this tenant's own passwords without it. */
  authType?: string
  /** By name of the profile's field. */
  customFormFields: Record<string, { name: string; value: unknown }>
  followerIds: number[]
  managerIds: number[]
  [field: string]: unknown
}

/** The accounts that the README names; each one's password is its user name. */
const accounts: (Pick<Member, 'displayName' | 'username' | 'adminLevel'> & Partial<Member>)[] = [
  { displayName: 'Ada Lindqvist', username: 'ada', adminLevel: 'super' },
  { displayName: 'Ben Okafor', username: 'ben', adminLevel: 'none' },
  { displayName: 'Chiara Rossi', username: 'chiara', adminLevel: 'app' },
  { displayName: 'Dmitri Halonen', username: 'dmitri', adminLevel: 'team' },
  { displayName: 'Eva Brandt', username: 'eva', adminLevel: 'none', languageCode: 'de-DE' },
  { displayName: 'Farid Nazari', username: 'farid', adminLevel: 'none', external: true },
]

const firstNames = 'Aino Bao Carlos Dina Emre Freya Goran Hana Idris Julia Kofi Lena Mateo Nadia Oskar'.split(' ')
const lastNames = 'Berg Costa Dahl Eriksen Fischer Gupta Horvat Ivanov Jensen Kaya'.split(' ')

/** The crew around the named accounts: 144 people, each with a name of their own. */
const crew = firstNames
  .flatMap((first) => lastNames.map((last) => [first, last]))
  .slice(0, 144)
  .map((names) => ({
    displayName: names.join(' '),
    username: names.join('.').toLowerCase(),
    adminLevel: 'none' as const,
  }))

const jobs = ['Deckhand', 'Engineer', 'Cook', 'Steward', 'Pilot']

export const createMembers = (origin: string): Member[] =>
  [...accounts, ...crew].map((account, index) => ({
    id: index + 1,
    password: account.username,
    firstName: account.displayName.split(' ')[0],
    lastName: account.displayName.split(' ')[1],
    email: `${account.username}@nordlicht.example`,
    emails: [
      {
        id: index + 1,
        address: `${account.username}@nordlicht.example`,
        valid: true,
        primary: true,
        showInProfile: true,
      },
    ],
    form: { id: 1 },
    customFormFields: { job_title: { name: 'job_title', value: jobs[index % jobs.length] } },
    followerIds: [],
    managerIds: index ? [1] : [],
    alias: account.username,
    avatarSrc: `${origin}/cdn/members/${index + 1}.svg`,
    external: false,
    disabled: false,
    syncUser: false,
    roomsIdsAdminOf: [],
    homefeedRoomIds: [],
    // everybody belongs to the crew, and every third to the bridge or the galley
    groupIds: [1, ...(index % 3 ? [] : [2 + (index % 2)])],
    badges: [],
    ...account,
  }))
