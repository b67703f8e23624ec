/*
 * Maps a group from the server to the state that the dialog edits, with defaults for whatever is
 * missing.
 */
import type { groupFieldsFragment } from '~/graphql/gql/generated'
import type { UserAttributeSource } from '~/types/typesIndex'
import { cleanUserAttributesOnEdit } from './Components/UserAttributesForm/Helpers/getSearchAttributeEntity'
import { DEFAULT_STATE, type GroupModalState } from './types'

/** What the dialog edits of a group as the server has it. */
export function toGroupState({ name, type, syncSetting, userAttributes }: groupFieldsFragment): GroupModalState {
  // An empty list is still readable; only a missing result marks the rules as unreadable, with an
  // empty list in their place.
  const rules = cleanUserAttributesOnEdit({ userAttributes })
  return {
    ...DEFAULT_STATE,
    name: name ?? '',
    type: (type ?? DEFAULT_STATE.type) as UserAttributeSource,
    externalIdentifier: syncSetting?.groupDN ?? '',
    syncSettingId: syncSetting?.syncSettingId ?? 0,
    userAttributes: rules ?? [],
    areRulesReadable: !!rules,
  }
}
