export interface Group {
  id: number
  name: string
  type: 'local' | 'sync' | 'system' | 'userAttributes'
  description: string
  backgroundColor: string
  status: string
  /** The group or the unit of the directory that a synchronised one mirrors. */
  sync?: { syncSettingId: number; groupDN: string; isOUGroup: boolean }
  /** Who fits all of them is a member. */
  userAttributes?: Rule[]
  /** Nobody is added or removed by hand. */
  readonly isSystemGroup: boolean
}
/** A field of the profile, `event` or `training`, with all accepted values as one text. */
export interface Rule {
  name: string
  value: string[]
}

/** The members of two groups, by their ids. */
export const raceCommittee = [20, 21]
export const volunteers = [30, 31, 32]

export const createGroup = (id: number, name: string, type: Group['type'], more?: Partial<Group>): Group => ({
  id,
  name,
  type,
  description: '',
  backgroundColor: '#1F7A6C',
  status: 'active',
  get isSystemGroup() {
    return this.type !== 'local'
  },
  ...more,
})

/** Of the crew alone, not of those who sign in most. */
const jobs = ['Cook', 'Steward', 'Pilot']
/** The tenant's directory, where each job is a unit and a security group. */
export const directory = 'DC=nordlicht,DC=example'
const clubs = 'Choir,Football,Chess,Photography,Running,Gardening,Cinema,Books,Rowing,Swimming'.split(',')
const ports = 'Kiel,Oslo,Turku,Visby,Tallinn,Gothenburg,Riga,Bergen,Helsinki,Gdansk'.split(',')

const withJobs = (...names: string[]) => ({ userAttributes: [{ name: 'job_title', value: [names.join(',')] }] })
const mirrored = (groupDN: string, isOUGroup: boolean) => ({ sync: { syncSettingId: 1, groupDN, isOUGroup } })

/** Everybody belongs to the crew, and every sixth to the bridge. Some work in offices of different sizes. */
export const groupIdsOf = (memberId: number) => [
  1,
  ...(memberId % 6 === 1 ? [2] : []),
  ...(raceCommittee.includes(memberId) ? [4] : []),
  ...(volunteers.includes(memberId) ? [5] : []),
  ...(memberId > 32 && memberId <= 100 ? [23 + ((memberId ** 2 % 37) % ports.length)] : []),
  ...(memberId > 100 && memberId <= 150 ? [6 + (memberId % clubs.length)] : []),
]

const groups: [name: string, type: Group['type'], more?: Partial<Group>][] = [
  ['Crew', 'system'],
  ['Bridge', 'local'],
  ['Galley', 'userAttributes', withJobs('Cook')],
  ['Race committee', 'local'],
  ['Volunteers', 'local'],
  ...clubs.map((club): [string, 'local'] => [`${club} club`, 'local']),
  ...jobs.flatMap((job): [string, 'sync', Partial<Group>][] => [
    [`${job}s`, 'sync', mirrored(`CN=${job},${directory}`, false)],
    [`${job}s’ department`, 'sync', mirrored(`OU=${job},${directory}`, true)],
  ]),
  ['Pilots and stewards', 'userAttributes', withJobs('Pilot', 'Steward')],
  ...ports.map((port): [string, 'local'] => [`${port} office`, 'local']),
]

export const createGroups = () =>
  groups.map(([name, type, more], index) => createGroup(index + 1, name, type, structuredClone(more)))
