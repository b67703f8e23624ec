/** The members of the last two groups, by their ids. */
export const raceCommittee = [20, 21]
export const volunteers = [30, 31, 32]

const groups = [
  { id: 1, name: 'Crew', type: 'system', pluginCount: 0 },
  { id: 2, name: 'Bridge', type: 'local', pluginCount: 1 },
  { id: 3, name: 'Galley', type: 'userAttributes', pluginCount: 0 },
  { id: 4, name: 'Race committee', type: 'local', pluginCount: 0 },
  { id: 5, name: 'Volunteers', type: 'local', pluginCount: 0 },
]

/** Everybody belongs to the crew, and every third to the bridge or the galley. */
export const groupIdsOf = (memberId: number) => [
  1,
  ...(memberId % 3 === 1 ? [3 - (memberId % 2)] : []),
  ...(raceCommittee.includes(memberId) ? [4] : []),
  ...(volunteers.includes(memberId) ? [5] : []),
]

export const createGroups = () =>
  groups.map((group) => ({
    description: '',
    backgroundColor: '#1F7A6C',
    status: 'active',
    isSystemGroup: group.type === 'system',
    ...group,
  }))
