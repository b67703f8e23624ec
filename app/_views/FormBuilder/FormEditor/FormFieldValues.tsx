import { uniq } from 'es-toolkit'
import { useMemo } from 'react'
import { AutoComplete } from '~/_components/AutoComplete/AutoComplete'
import { toChoiceText } from '~/_helpers/getDropdownOptions'
import { useTranslate } from '~/_translate/useTranslate'
import { getSearchDropdownValueEncodedEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { type BuilderField, useFormBuilderContext } from '../FormBuilderContext'
import { changeField } from '../FormBuilderContext/changeField'
import { withOfferedDefault } from '../FormBuilderContext/FormState'

/** A text while nobody has changed the choices of a field that was added here. */
const toEntities = (values: unknown): SearchEntity[] => {
  const choices = typeof values === 'string' && values ? values.split(',') : values || []
  return uniq((choices as string[]).map(toChoiceText)).map(getSearchDropdownValueEncodedEntity)
}
/** As posts hold it: the label is for reading. */
const toChoice = ({ id }: SearchEntity) => id.replace(/^unknown-/, '')

/** The choices of a drop-down field: typed or pasted, and dragged into order. */
export function FormFieldValues({ field: { id, values } }: { field: BuilderField }) {
  const { setFormState } = useFormBuilderContext()
  const label = useTranslate({ id: 'available_options', defaultText: 'Available options' })
  const placeholder = useTranslate({
    id: 'create_or_paste_options',
    defaultText: 'Create new option or paste comma separated...',
  })
  const handleOnStateChange = (entities: SearchEntity[]) => {
    const choices = entities.map(toChoice)
    setFormState(
      changeField(id, ({ options }) => ({
        values: choices,
        options: withOfferedDefault(options, choices),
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
