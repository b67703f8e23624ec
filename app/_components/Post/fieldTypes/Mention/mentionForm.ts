import { generateUnknownOption } from '~/_components/AutoComplete/autoCompleteCallbacks'
import { getSearchUserEntity, getSearchUserGroupEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { EntityType } from '~/types/typesIndex'
import type { SavedEntities } from '../useChosenEntities'

/** A member or a group. */
export interface SavedMention {
  user_id?: number | null
  alias?: string | null
  group_id?: number | null
  group_name?: string | null
}

/** "users-5,groups-2,free text" */
export const mentionForm: SavedEntities<SavedMention[]> = {
  toText({ type, label, typeSpecificProps }) {
    if (type === EntityType.user) return `users-${typeSpecificProps.id}`
    if (type === EntityType.group) return `groups-${typeSpecificProps.id}`
    return type === EntityType.unknown ? (label ?? '') : ''
  },
  fromText(text) {
    const [, kind, id] = /^(users|groups)-(\d+)$/.exec(text) ?? []
    if (!kind) return generateUnknownOption(text)
    return (kind === 'users' ? getSearchUserEntity : getSearchUserGroupEntity)({ id: Number(id) })
  },
  fromSaved: (saved) =>
    saved.flatMap(({ user_id, alias, group_id, group_name }) => {
      if (user_id) return getSearchUserEntity({ id: user_id, alias })
      return group_id ? getSearchUserGroupEntity({ id: group_id, name: group_name }) : []
    }),
}
