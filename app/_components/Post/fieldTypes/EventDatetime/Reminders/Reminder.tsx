/*
 * Draws one reminder: a select, a field for hours while the row is custom, and a button that
 * removes it. It keeps no value of its own; edits go up through the callbacks and come back as a
 * new `row`.
 */
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Input, Select } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { useRef } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { FieldRow } from '../FieldRow'
import { options, type ReminderChoice, type ReminderRow } from './reminderRows'

const choices = [...options]

/**
 * Serves as a ref, which React also calls with null on unmounting. As a constant outside the
 * component it isn't called again on each render, which would pull the focus back.
 */
const focusChoice = (row: HTMLElement | null) => row?.querySelector<HTMLElement>('[role=combobox]')?.focus()

interface ReminderProps {
  row: ReminderRow
  autoFocus: boolean
  onChoose: (choice: ReminderChoice) => void
  /** In the field for hours. */
  onType: (hours: string) => void
  onLeave: () => void
  onRemove: () => void
}

export function Reminder({ row, autoFocus, onChoose, onType, onLeave, onRemove }: ReminderProps) {
  const { type, value, error } = row
  const remove = useTranslate({ id: 'remove', defaultText: 'Remove' })
  const hoursBefore = useTranslate({ id: 'hours_before_event', defaultText: 'Hours before event' })
  const hours = useRef<HTMLInputElement>(null)
  const isCustom = type === 'custom'
  // A custom row must not pass its value, or 5 hours would select "5 minutes before event". A
  // stored 90 is no option, so nothing is selected beside its error.
  const chosen = isCustom ? 'custom' : type === 'empty' && error ? '' : value
  const choose = (choice: ReminderChoice) => {
    onChoose(choice)
    // The field for hours isn't mounted yet at this point either: it appears once the custom row
    // has come back from the parent.
    if (choice === 'custom') setTimeout(() => hours.current?.focus()) // the list hands the focus back first
  }
  return (
    <FieldRow
      ref={autoFocus ? focusChoice : undefined}
      style={{ gridTemplateColumns: `minmax(0, 1fr) ${isCustom ? '5rem ' : ''}auto` }}
    >
      <Select
        aria-label="Reminder alert"
        options={choices}
        value={chosen}
        validationError={error ?? null}
        onChange={({ target }) => choose(target.value as ReminderChoice)}
      />
      {isCustom && (
        <Input
          aria-label={hoursBefore}
          inputRef={hours}
          type="number"
          min={1}
          value={value}
          onChange={({ target }) => onType(target.value)}
          onBlur={onLeave}
        />
      )}
      <Icon icon={faXmark} label={remove} onClick={onRemove} />
    </FieldRow>
  )
}
