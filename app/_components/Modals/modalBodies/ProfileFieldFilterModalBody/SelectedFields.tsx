import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef } from 'react'
import { Field } from './Field'
import { useProfileFieldFilterContext } from './ProfileFieldFilterContext'

const Rows = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1.5rem', outline: 'none' })

/** A row for each chosen field. The last one has the focus once it is new: added, or moved there by another choice. */
export function SelectedFields() {
  const { selectedFields } = useProfileFieldFilterContext()
  const rows = useRef<HTMLDivElement>(null)
  const before = useRef(selectedFields)
  useEffect(() => {
    const isNew = selectedFields !== before.current && selectedFields.length >= before.current.length
    before.current = selectedFields
    if (isNew) rows.current?.lastElementChild?.querySelector<HTMLElement>('[role=combobox]')?.focus()
  }, [selectedFields])
  return (
    <Rows ref={rows} tabIndex={-1}>
      {selectedFields.map((field) => (
        <Field key={field.value} {...field} />
      ))}
    </Rows>
  )
}
