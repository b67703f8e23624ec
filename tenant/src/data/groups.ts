import type { Member } from './members.ts'

const groups = [
  { id: 1, name: 'Crew', type: 'system', roomCount: 3, pluginCount: 0 },
  { id: 2, name: 'Bridge', type: 'local', roomCount: 1, pluginCount: 1 },
  { id: 3, name: 'Galley', type: 'userAttributes', roomCount: 1, pluginCount: 0 },
]

export const createGroups = (members: Member[]) =>
  groups.map((group) => ({
    description: '',
    backgroundColor: '#1F7A6C',
    status: 'active',
    isSystemGroup: group.type === 'system',
    ...group,
    memberCount: members.filter(({ groupIds }) => groupIds.includes(group.id)).length,
  }))
