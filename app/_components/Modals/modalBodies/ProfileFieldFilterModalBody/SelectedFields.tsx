import { Column } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef } from 'react'
import { Field } from './Field'
import { useProfileFieldFilterContext } from './ProfileFieldFilterContext'

/**
 * A row for each chosen field. The focus goes to a new or moved one, which is the last. From a removed one it goes to the
 * next, or to the button below that adds one.
 */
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
    const target = row?.querySelector('[role=combobox]') ?? rows.current?.nextElementSibling
    if (target instanceof HTMLElement) target.focus()
  }, [selectedFields])
  return (
    <Column gap={1.5} ref={rows}>
      {selectedFields.map((field) => (
        <Field key={field.value} {...field} />
      ))}
    </Column>
  )
}
