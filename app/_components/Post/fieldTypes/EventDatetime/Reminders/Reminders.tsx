/*
 * Keeps the reminders of an event as rows and reports them as plain minutes. An edit runs through
 * a function of `reminderRows` that returns new rows, and `change` then stores these and reports
 * their model.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { InputLabel } from 'kits/form-controls/formControlsIndex'
import { useOutsideChange } from 'kits/react-tools/useOutsideChange'
import { Column } from 'kits/settings-theme/themeIndex'
import { useRef, useState } from 'react'
import { Reminder } from './Reminder'
import { choose, DEFAULT_VALUE, getNewModel, getNewState, leaveHours, removeRow, typeHours } from './reminderRows'

interface RemindersProps {
  /** Minutes before the start. */
  defaultModel?: number[]
  onModelChange: (model: number[]) => void
}

/** When the members are reminded of an event. A new row is stored once something is chosen in it. */
export function Reminders({ defaultModel, onModelChange }: RemindersProps) {
  // Without a model there is one empty row to begin with; with an empty list there is none.
  const [rows, setRows] = useState(() => getNewState(defaultModel))
  // Compared as text, so a new array with the same numbers counts as equal. Rebuilding the rows
  // after each report would lose a typed "1": it reports 60, which reads back as a choice without
  // the field for hours.
  const noteReport = useOutsideChange(`${defaultModel}`, () => setRows(getNewState(defaultModel)))
  const [addedAt, setAddedAt] = useState<number>()
  const addButton = useRef<HTMLButtonElement>(null)

  const change = (next: typeof rows) => {
    // `leaveHours` returns the same array when the hours are none of the choices, and then there
    // is nothing to report.
    if (next === rows) return
    setRows(next)
    const model = getNewModel(next)
    noteReport(`${model}`)
    onModelChange(model)
  }
  const add = () => {
    // The length before the row is appended is the index the new row gets.
    setAddedAt(rows.length)
    setRows([...rows, DEFAULT_VALUE])
  }
  const remove = (at: number) => {
    change(removeRow(rows, at))
    addButton.current?.focus()
  }
  return (
    <Column>
      {rows.length > 0 && <InputLabel>Reminder alerts</InputLabel>}
      {rows.map((row, at) => (
        <Reminder
          // biome-ignore lint/suspicious/noArrayIndexKey: a row is nothing but its values
          key={at}
          row={row}
          autoFocus={at === addedAt}
          onChoose={(choice) => change(choose(rows, at, choice))}
          onType={(hours) => change(typeHours(rows, at, hours))}
          onLeave={() => change(leaveHours(rows, at))}
          onRemove={() => remove(at)}
        />
      ))}
      <Button ref={addButton} secondary width="fit-content" leftIcon={faPlus} text="Add new reminder" onClick={add} />
    </Column>
  )
}
