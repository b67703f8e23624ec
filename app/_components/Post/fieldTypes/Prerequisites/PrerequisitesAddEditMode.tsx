/*
 * Lets an author pick posts through a search over `altPostId`, several at a time. The chosen
 * entities and the saved field value are turned into each other by `prerequisiteForm`, so nothing
 * here knows how the value is written.
 */
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { SearchEntityType } from '~/types/typesIndex'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useChosenEntities } from '../useChosenEntities'
import { prerequisiteForm, type SavedPrerequisite } from './prerequisiteForm'

export function PrerequisitesAddEditMode({
  label,
  required,
  padded,
  ...props
}: FieldFaceProps<string, SavedPrerequisite[]>) {
  const [ids, choose] = useChosenEntities(props, prerequisiteForm)
  return (
    <AsyncSearchAutoComplete
      label={label?.input}
      required={!!required}
      padded={padded}
      type={SearchEntityType.altPostId}
      multiple
      value={ids}
      onStateChange={choose}
    />
  )
}
