import { uniq } from 'es-toolkit'
import { useMemo } from 'react'
import { AutoComplete } from '~/_components/AutoComplete/AutoComplete'
import { toChoiceText } from '~/_helpers/getDropdownOptions'
import { useTranslate } from '~/_translate/useTranslate'
import {
  getSearchDropdownValueEncodedEntity,
  getSearchDropdownValueEntity,
  type SearchEntity,
} from '~/graphql/hooks/search/searchHooksIndex'
import { type BuilderField, useFormBuilderContext } from '../FormBuilderContext'
import { changeField } from '../FormBuilderContext/changeField'
import { withOfferedDefault } from '../FormBuilderContext/FormState'

/** A text while nobody has changed the choices of a field that was added here. */
const toEntities = (values: unknown): SearchEntity[] => {
  if (typeof values === 'string') return values ? uniq(values.split(',')).map(getSearchDropdownValueEncodedEntity) : []
  return uniq(((values ?? []) as string[]).map(toChoiceText)).map(getSearchDropdownValueEntity)
}

/** The choices of a drop-down field: typed or pasted, and dragged into order. */
export function FormFieldValues({ field: { id, values } }: { field: BuilderField }) {
  const { setFormState } = useFormBuilderContext()
  const label = useTranslate({ id: 'available_options', defaultText: 'Available options' })
  const placeholder = useTranslate({
    id: 'create_or_paste_options',
    defaultText: 'Create new option or paste comma separated...',
  })
  const handleOnStateChange = (entities: SearchEntity[]) => {
    const labels = entities.map((entity) => entity.label ?? '')
    setFormState(
      changeField(id, ({ options }) => ({
        values: labels,
        options: withOfferedDefault(options, labels),
      })),
    )
  }
  return (
    <AutoComplete
      multiple
      allowCreateOption
      allowPaste
      maxPasteItemsAllowed={1000}
      sortable
      label={label}
      placeholder={placeholder}
      value={useMemo(() => toEntities(values), [values])}
      onStateChange={handleOnStateChange}
    />
  )
}
