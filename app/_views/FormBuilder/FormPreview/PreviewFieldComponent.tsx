/*
 * Draws one field of the previewed form in the way the current mode asks for. Writing and reading
 * share FieldComponent and differ in the map of elements they hand it; searching goes to
 * PreviewFilter, which keeps its values in the search context around it.
 */
import { ownValue } from 'kits/react-tools/ownValue'
import { FieldComponent } from '~/_components/Post/FieldComponent'
import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { fieldTypeComponentMap } from '~/_components/Post/fieldTypes/fieldTypeComponentMap'
import { postPreviewFieldTypeMap } from '~/_components/Post/fieldTypes/PostPreviewFieldTypeMap'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { SearchActionType, useSearchContextState } from '~/_components/Search/SearchContext'
import { searchFormTypeMap } from '~/_views/ListViews/ListFilterComponents/SearchFields/searchFormTypeMap'
import type { BuilderField } from '../FormBuilderContext'

interface PreviewFieldComponentProps {
  field: BuilderField
}

/**
 * The id is taken out so that it doesn't reach the filter, and the label because a filter wants
 * one text, not the set of labels.
 */
function PreviewFilter({ field: { id: _, label, ...field } }: PreviewFieldComponentProps) {
  const { state, dispatch } = useSearchContextState()
  // A search type without a filter draws nothing, and the row around it then hides itself.
  const Filter = ownValue(searchFormTypeMap, field.searchType)
  return (
    Filter && (
      <Filter
        {...field}
        label={label.search ?? ''}
        activeFields={state.fields}
        extraFieldProps={state.extraFieldProps}
        onChange={({ name, value }) =>
          dispatch({ type: SearchActionType.updateFields, fieldUpdates: { [name]: value } })
        }
      />
    )
  )
}

/** One field, as those meet it who write a post, read it, or search for it. */
export function PreviewFieldComponent({ field }: PreviewFieldComponentProps) {
  // Comes from the post around the field, not from the builder, whose mode may already be ahead
  // while the preview catches up.
  const mode = usePostContextState(({ mode }) => mode)
  if (mode === ModeTypes.search) return <PreviewFilter field={field} />
  return (
    <FieldComponent
      field={field as FormField}
      fieldTypes={mode === ModeTypes.view ? postPreviewFieldTypeMap : fieldTypeComponentMap}
    />
  )
}
