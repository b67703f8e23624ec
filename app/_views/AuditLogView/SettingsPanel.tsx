/*
 * Lets the member set the page size and narrow the log. The page size takes effect at once, while
 * the filters are a draft inside `SearchFilters` that reaches the owner through `onApply` on
 * submit or on clearing. The owner keeps the applied filters and hands them back as `filters`,
 * from which the form starts whenever it is shown.
 */
import { isEqual } from 'es-toolkit/predicate'
import { Button } from 'kits/buttons/buttonIndex'
import { Checkbox, DatePicker, Input, Select } from 'kits/form-controls/formControlsIndex'
import { findUnreadable, HeldBack, UnreadableField } from 'kits/react-tools/HeldBack'
import { Column, Row, styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import { type FormEvent, useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { emptyFields, type FilterFields, objectOptions } from './filters'

const pageSizeOptions = [25, 50, 100].map((value) => ({ value, label: `${value} rows` }))

const View = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'end',
  gap: '0.5rem 1rem',
  '& > .input-wrapper': { width: 'auto', minWidth: '9rem' },
})
/** Beside one another, two on a phone: the log stays in view below them. */
const Fields = styled('div')(({ theme: { mediaBreakpoints } }) => ({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fit, minmax(min(10rem, 100%), 1fr))',
  gap: '0.5rem',
  // the first and the last day share a line
  [`@media ${mediaBreakpoints.mobile}`]: { '& > :nth-of-type(3)': { gridColumn: '1 / -1' } },
}))

function SearchFilters({ filters, onApply }: Pick<SettingsPanelProps, 'filters' | 'onApply'>) {
  // One set for the life of the form: the fields below reach it through `HeldBack`, and `submit`
  // searches it.
  const [held] = useState(() => new Set<() => unknown>())
  // Read on mounting only. Hiding the form drops edits that were not applied; the applied ones
  // come back through `filters`.
  const [fields, setFields] = useState(filters)
  // Serves as the key of the fields. At 0 nothing takes the focus, so opening the form leaves it
  // on the switch; from 1 on the new User ID field takes it.
  const [timesCleared, setTimesCleared] = useState(0)
  // Builds on the latest state, so two changes before a render don't overwrite each other.
  const change = (part: Partial<FilterFields>) => setFields((before) => ({ ...before, ...part }))
  const submit = (event: FormEvent) => {
    // Otherwise the browser would send the form itself and load the page anew.
    event.preventDefault()
    const unreadable = findUnreadable(held)
    // A field whose text can't be read gets the focus and nothing is applied; its last readable
    // value would otherwise be used unnoticed.
    if (unreadable instanceof UnreadableField) unreadable.focus()
    else onApply(fields)
  }
  const clear = () => {
    setFields(emptyFields)
    setTimesCleared(timesCleared + 1)
    // Passes `emptyFields` itself, as `fields` still holds the old values until the next render.
    onApply(emptyFields)
  }
  return (
    <HeldBack value={held}>
      <Column as="form" gap={1} onSubmit={submit}>
        <T6 as="h3">
          <Translate id="search_filters" />
        </T6>
        {/* new fields have no half-written date, and take the focus from the button that goes */}
        <Fields key={timesCleared}>
          <Input
            label={<Translate id="user_id" />}
            inputMode="numeric"
            autoFocus={timesCleared > 0}
            value={fields.userId}
            onChange={({ target }) => change({ userId: target.value.replace(/\D/g, '') })}
          />
          <Input
            label={<Translate id="action" />}
            value={fields.action}
            onChange={({ target }) => change({ action: target.value })}
          />
          <Select
            label={<Translate id="option" />}
            options={objectOptions}
            value={fields.object}
            onChange={({ target }) => change({ object: String(target.value) })}
          />
          <DatePicker
            label={<Translate id="start_time" />}
            value={fields.start}
            onChange={(start) => change({ start })}
            onEmpty={() => change({ start: null })}
          />
          <DatePicker
            label={<Translate id="end_time" />}
            value={fields.end}
            onChange={(end) => change({ end })}
            onEmpty={() => change({ end: null })}
          />
        </Fields>
        <Row justify="end">
          {!isEqual(fields, emptyFields) && (
            <Button secondary width="fit-content" text={<Translate id="clear_filters" />} onClick={clear} />
          )}
          <Button width="fit-content" text={<Translate id="apply_filters" />} />
        </Row>
      </Column>
    </HeldBack>
  )
}

interface SettingsPanelProps {
  pageSize: number
  setPageSize: (pageSize: number) => void
  /** What the log is narrowed to. */
  filters: FilterFields
  /**
   * Gets the complete set of fields, not just those that changed, and may be called with the same
   * values again.
   */
  onApply: (filters: FilterFields) => void
}

/** How many rows the log shows at a time, and what it is narrowed to. */
export function SettingsPanel({ pageSize, setPageSize, ...search }: SettingsPanelProps) {
  // Lives apart from the filters: hiding the form does not lift what has been applied.
  const [showsFilters, setShowsFilters] = useState(false)
  return (
    <Column gap={1}>
      <T4 as="h2">
        <Translate id="settings" />
      </T4>
      <View>
        <Select
          label={<Translate id="number_of_rows" />}
          options={pageSizeOptions}
          value={pageSize}
          onChange={({ target }) => setPageSize(Number(target.value))}
        />
        <Checkbox
          variant="switch"
          inlineLabel
          label={<Translate id="show_search_filters" />}
          checked={showsFilters}
          onChange={({ target }) => setShowsFilters(target.checked)}
        />
      </View>
      {showsFilters && <SearchFilters {...search} />}
    </Column>
  )
}
