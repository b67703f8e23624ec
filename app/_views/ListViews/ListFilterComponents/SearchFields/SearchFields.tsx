import { ContentLoader } from 'kits/loaders/ContentLoader'
import { Skeleton } from 'kits/loaders/Skeleton'
import { ownValue } from 'kits/react-tools/ownValue'
import { useLatest } from 'kits/react-tools/useLatest'
import { Column } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'
import type { SearchFieldProps } from './SearchFieldProps'
import { searchFormTypeMap } from './searchFormTypeMap'

const FieldsLoader = () => (
  <Skeleton text={<Translate id="loading_form" defaultText="Loading form..." />}>
    <Column gap={1}>
      <ContentLoader width="100%" height="2.5rem" />
      <ContentLoader width="100%" height="2.5rem" />
      <ContentLoader width="100%" height="2.5rem" />
    </Column>
  </Skeleton>
)

/** What the posts or members of the chosen form can be searched by. */
export function SearchFields() {
  const { formId, fields, areFieldsAwaited, activeFields, extraFieldProps, onFieldChange } =
    useSearchViewContextState()!
  const shownForm = useLatest(formId)
  // Text fields report what they hold back when they go. When another form has taken their place, it is too late for that.
  const onChange: SearchFieldProps['onChange'] = (change) => {
    if (shownForm.current === formId) onFieldChange(change)
  }
  const shown = fields.flatMap((field) => {
    const Field = ownValue(searchFormTypeMap, field.searchType)
    return Field ? { ...field, Field } : []
  })
  if (areFieldsAwaited) return <FieldsLoader />
  if (!shown.length) return null
  return (
    <Column key={formId} gap={1}>
      {shown.map(({ Field, label, ...field }) => (
        <Field
          key={field.name}
          {...field}
          label={label?.search ?? ''}
          activeFields={activeFields}
          extraFieldProps={extraFieldProps}
          onChange={onChange}
        />
      ))}
    </Column>
  )
}
