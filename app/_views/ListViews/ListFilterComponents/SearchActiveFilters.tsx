/*
 * Lists the keyword, the chosen form and every set field of the current search as a row of chips.
 * All of it comes from the search view's context, and removal goes back there through
 * `onRemoveField`, so a chip disappears only when the context has changed. Labels and texts are
 * looked up at render, because the fields of a form may arrive later than the values that a link
 * has brought.
 */
import { omit } from 'es-toolkit/object'
import { formatDisplayText } from 'kits/content/formatDisplayText'
import { ContentLoader } from 'kits/loaders/ContentLoader'
import { ownValue } from 'kits/react-tools/ownValue'
import { useRef } from 'react'
import { ChipRow } from '~/_components/Search/FilterChips/Chip'
import { FieldChip } from '~/_components/Search/FilterChips/FieldChip'
import { getFilters, hasOptions } from '~/_components/Search/SearchContext'
import { decodeEscapes } from '~/_helpers/location/searchValue'
import { Translate } from '~/_translate/Translate'
import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'
import { KeywordChip } from './KeywordChip'

/** Links bring them along beside the ids that they explain. That of rooms says the same for each. */
const explanations = ['txt_cc', 'txt_adv_members', 'txt_adv_loops']

/** What the results on show were found by. */
export function SearchActiveFilters() {
  const { keyword, formId, formOptions, fields, areFieldsAwaited, activeFields, fieldLabels, onRemoveField } =
    useSearchViewContextState()!
  // The value 0 can have a label as well, as "All" does in `getFormOptions`. Its chip is then
  // shown without a cross, as there is no form to take off.
  const form = formOptions.find(({ value }) => value === formId)?.label
  // Options are stored with escapes that only servers read.
  const encoded = fields.filter(hasOptions).map(({ name }) => name)
  // Takes the focus after a removal. A `tabIndex` of -1 lets code focus the row without making it
  // a stop for the Tab key.
  const row = useRef<HTMLDivElement>(null)
  // Mentions and members are held as ids, so their readable text is taken from "txt_cc" or
  // "txt_adv_members", and the bare value stands in when that is missing or empty.
  const textOf = (name: string, value: unknown) => {
    if (name === 'cc' || name === 'adv_members') return activeFields[`txt_${name}`] || value
    return encoded.includes(name) ? formatDisplayText(decodeEscapes(`${value}`)) : value
  }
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
      {Object.entries(omit(getFilters(activeFields), explanations)).map(([name, value]) => {
        const label = ownValue(fieldLabels, name)
        // A missing label may still come while the fields are awaited. After that the name of the
        // field serves as its label.
        if (!label && areFieldsAwaited) return <ContentLoader key={name} width="9rem" height="2rem" />
        return <FieldChip key={name} name={name} label={label || name} value={textOf(name, value)} onClick={remove} />
      })}
    </ChipRow>
  )
}
