export interface Member {
  id: number
  displayName: string
  username: string
  password: string
  email: string
  adminLevel: 'super' | 'app' | 'team' | 'none'
  [field: string]: unknown
}

/** The accounts that the README names. */
export const createMembers = (): Member[] => [
  {
    id: 1,
    displayName: 'Ada Lindqvist',
    username: 'ada',
    password: 'ada',
    email: 'ada@nordlicht.example',
    adminLevel: 'super',
    badges: [],
  },
  {
    id: 2,
    displayName: 'Ben Okafor',
    username: 'ben',
    password: 'ben',
    email: 'ben@nordlicht.example',
    adminLevel: 'none',
    badges: [],
  },
]
