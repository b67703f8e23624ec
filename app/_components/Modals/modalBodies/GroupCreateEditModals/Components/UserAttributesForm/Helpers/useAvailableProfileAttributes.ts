/*
 * Works out which profile fields no rule of the group uses yet.
 */
import type { GroupRule } from '~/_components/Modals/modalBodies/GroupCreateEditModals/types'
import { useProfileFieldsDropdownOptions } from '~/graphql/hooks/forms/query/useProfileFieldsDropdownOptions'

/** Each field of the profile can be asked for once. */
export function useAvailableProfileAttributes({ prevState = [] }: { prevState?: GroupRule[] }) {
  const { data: options } = useProfileFieldsDropdownOptions()
  // Takes in the names of all rules, also `event` or the empty name of a new one; such a name
  // rules out a field only if the field's value is the same.
  const userAttributesInUse = prevState.map(({ name }) => name)
  const availableAttributes = options.filter(({ value }) => !userAttributesInUse.includes(value))
  return { availableAttributes, userAttributesInUse }
}
