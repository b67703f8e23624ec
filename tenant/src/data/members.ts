export interface Member {
  id: number
  displayName: string
  username: string
  password: string
  email: string
  avatarSrc: string
  adminLevel: 'super' | 'app' | 'team' | 'none'
  /** "<code>-<region>" of a language that the tenant offers; the tenant's default language without it. */
  languageCode?: string
  external: boolean
  disabled: boolean
  groupIds: number[]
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

export const createMembers = (origin: string): Member[] =>
  [...accounts, ...crew].map((account, index) => ({
    id: index + 1,
    password: account.username,
    email: `${account.username}@nordlicht.example`,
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
