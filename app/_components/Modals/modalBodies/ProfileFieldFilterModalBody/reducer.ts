/*
 * Computes the next state of the filter without changing the old one. Fields and texts are
 * separate halves, and an action replaces just one of them while the other stays the same object.
 * Effects that depend on one half therefore rest when the other changes: typing, for instance,
 * doesn't move the focus between rows.
 */
import { omit } from 'es-toolkit'
import type { ProfileFieldOption } from '~/graphql/hooks/forms/query/useProfileFieldsDropdownOptions'
import { enumeration } from '~/types/enumeration'

export interface ProfileFieldFilterState {
  /** In the order in which they were chosen. */
  selectedFields: ProfileFieldOption[]
  /** What is searched for in them, by the field's name. */
  searchValues: Record<string, string>
}

export const DEFAULT_INITIAL_STATE: ProfileFieldFilterState = { selectedFields: [], searchValues: {} }

export const ProfileFieldFilterActionType = enumeration(
  'updateField',
  'removeField',
  'updateSearchValue',
  'removeSearchValue',
)

type ProfileFieldFilterAction =
  | { type: 'updateField'; field: ProfileFieldOption }
  | { type: 'removeField'; fieldValue: string }
  | { type: 'updateSearchValue'; fieldValue: string; searchValue: string }
  | { type: 'removeSearchValue'; fieldValue: string }

export function reducer(state: ProfileFieldFilterState, action: ProfileFieldFilterAction): ProfileFieldFilterState {
  const { selectedFields, searchValues } = state
  switch (action.type) {
    case ProfileFieldFilterActionType.updateField:
      // Adds at the end, in spite of its name, and doesn't look for duplicates; callers offer only
      // fields that aren't chosen yet.
      return { ...state, selectedFields: [...selectedFields, action.field] }
    case ProfileFieldFilterActionType.removeField:
      // The fields that stay are the same objects as before, by which the rows find out which one
      // went.
      return { ...state, selectedFields: selectedFields.filter(({ value }) => value !== action.fieldValue) }
    case ProfileFieldFilterActionType.updateSearchValue:
      // An empty text is stored like any other; only removeSearchValue takes the entry out.
      return { ...state, searchValues: { ...searchValues, [action.fieldValue]: action.searchValue } }
    case ProfileFieldFilterActionType.removeSearchValue:
      return { ...state, searchValues: omit(searchValues, [action.fieldValue]) }
    default:
      // The four cases cover the whole type, so action has the type never here and needs the cast
      // to be read.
      throw new Error(`The filter knows no action "${(action as ProfileFieldFilterAction).type}"`)
  }
}
