import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef } from 'react'
import { Field } from './Field'
import { useProfileFieldFilterContext } from './ProfileFieldFilterContext'

const Rows = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1.5rem', outline: 'none' })

/** A row for each chosen field. The focus goes to a new or moved one, which is the last, and from a removed one to the next. */
export function SelectedFields() {
  const { selectedFields } = useProfileFieldFilterContext()
  const rows = useRef<HTMLDivElement>(null)
  const seen = useRef(selectedFields)
  useEffect(() => {
    const before = seen.current
    if (selectedFields === before) return
    seen.current = selectedFields
    const last = selectedFields.length - 1
    const isRemoved = selectedFields.length < before.length
    const next = isRemoved ? before.findIndex((field) => !selectedFields.includes(field)) : last
    const row = rows.current?.children[Math.min(next, last)]
    const field = row?.querySelector<HTMLElement>('[role=combobox]') ?? rows.current
    field?.focus()
  }, [selectedFields])
  return (
    <Rows ref={rows} tabIndex={-1}>
      {selectedFields.map((field) => (
        <Field key={field.value} {...field} />
      ))}
    </Rows>
  )
}
