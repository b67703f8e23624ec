/*
 * Picks several members for a field of the form. `usePicked` supplies the value and the change
 * handler under the field's name, so `activeFields` and `onChange` aren't used here.
 */
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { SearchEntityType } from '~/types/typesIndex'
import { useFindMembers } from '../pickers/useFindMembers'
import { usePicked } from '../pickers/usePicked'
import type { SearchFieldProps } from '../SearchFieldProps'

export const MentionField = ({ name, label }: SearchFieldProps) => (
  <AsyncSearchAutoComplete
    label={label}
    type={SearchEntityType.user}
    multiple
    {...usePicked(name, useFindMembers(), { separator: ' || ', dropsUnknown: true })}
  />
)
