import { useRef } from 'react'
import { ChipRow } from '~/_components/Search/FilterChips/Chip'
import { FieldChip } from '~/_components/Search/FilterChips/FieldChip'
import { getFilters, hasOptions } from '~/_components/Search/SearchContext'
import { decodeEscapes } from '~/_helpers/location/searchValue'
import { Translate } from '~/_translate/Translate'
import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'
import { KeywordChip } from './KeywordChip'

/** What the results on show were found by. */
export function SearchActiveFilters() {
  const { keyword, formId, formOptions, fields, activeFields, fieldLabels, onRemoveField } =
    useSearchViewContextState()!
  const form = formOptions.find(({ value }) => value === formId)?.label
  // Options are stored with escapes that only servers read.
  const encoded = fields.filter(hasOptions).map(({ name }) => name)
  const row = useRef<HTMLDivElement>(null)
  const remove = (name: string) => {
    onRemoveField(name)
    row.current?.focus() // the button goes with its chip
  }
  return (
    <ChipRow ref={row} tabIndex={-1}>
      {keyword && <KeywordChip keyword={keyword} />}
      {form && (
        <FieldChip
          name="form_id_i"
          label={<Translate id="type" />}
          value={form}
          secondary
          hideRemove={!formId}
          onClick={remove}
        />
      )}
      {Object.entries(getFilters(activeFields)).map(([name, value]) => (
        <FieldChip
          key={name}
          name={name}
          label={fieldLabels[name] || name}
          value={encoded.includes(name) ? decodeEscapes(`${value}`) : value}
          onClick={remove}
        />
      ))}
    </ChipRow>
  )
}
