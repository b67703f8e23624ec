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

export const createMembers = (origin: string): Member[] =>
  accounts.map((account, index) => ({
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
    groupIds: [],
    badges: [],
    ...account,
  }))
