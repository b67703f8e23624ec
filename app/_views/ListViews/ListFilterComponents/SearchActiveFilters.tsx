import { Translate } from '~/_translate/Translate'
import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'
import { ChipRow } from './Chip'
import { FieldChip } from './FieldChip'
import { KeywordChip } from './KeywordChip'

/** What the results on show were found by. */
export function SearchActiveFilters() {
  const { keyword, formId, formOptions, activeFields, fieldLabels, onRemoveField } = useSearchViewContextState()!
  const form = formOptions.find(({ value }) => value === formId)?.label
  return (
    <ChipRow>
      {keyword && <KeywordChip keyword={keyword} />}
      {form && (
        <FieldChip
          name="form_id_i"
          label={<Translate id="type" />}
          value={form}
          secondary
          hideRemove={!formId}
          onClick={onRemoveField}
        />
      )}
      {Object.entries(activeFields).map(
        ([name, value]) =>
          !!value && (
            <FieldChip key={name} name={name} label={fieldLabels[name] || name} value={value} onClick={onRemoveField} />
          ),
      )}
    </ChipRow>
  )
}
