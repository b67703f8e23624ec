import { createFiles } from './files.ts'
import { createGroups } from './groups.ts'
import { createMembers } from './members.ts'
import { createOrganisation } from './organisation.ts'
import { englishPhrases } from './phrases.ts'
import { createPosts } from './posts.ts'
import { createRooms } from './rooms.ts'
import { createSettings } from './settings.ts'

/** Everything that the tenant remembers. Each tenant has data of its own, made from the same seed. */
export function createData(origin: string) {
  const members = createMembers(origin)
  const rooms = createRooms()
  return {
    /** The address under which clients reach the tenant. */
    origin,
    appSettings: createOrganisation(origin),
    themeSettings: undefined as { color: Record<string, unknown> } | undefined,
    /** The phrases of the default language. */
    languageMap: englishPhrases(),
    settings: createSettings(),
    members,
    groups: createGroups(members),
    rooms,
    posts: createPosts(rooms),
    files: createFiles(members),
    /** The phones that are registered for push messages, by their own id. */
    devices: new Map<string, Record<string, unknown>>(),
  }
}
export type Data = ReturnType<typeof createData>
