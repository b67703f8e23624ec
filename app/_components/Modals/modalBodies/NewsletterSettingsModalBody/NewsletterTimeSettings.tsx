/*
 * Edits when a newsletter is sent, writing each change straight into `settings` of the shared
 * form. The day is offered for weekly newsletters only. The time has a text of its own beside the
 * stored value, since a field can be empty or incomplete while the form still has the last whole
 * time; that difference is what holds back a save.
 */
import { FieldGroup, Select, TimeField } from 'kits/form-controls/formControlsIndex'
import { UnreadableField, useHeldBack } from 'kits/react-tools/HeldBack'
import { useOutsideChange } from 'kits/react-tools/useOutsideChange'
import { useStore } from 'kits/react-tools/useStore'
import { styled } from 'kits/settings-theme/themeIndex'
import { useId, useState } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import type { NewsletterSettings } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import { daysOfWeekOptions, frequencyOptions } from '~/types/globalOptions'
import { readTime, writeTime } from './clockTime'
import { useNewsletterSettingsContext } from './NewsletterSettingsContext'

const Fields = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', maxWidth: '28rem' })
/**
 * Two fields and their gap need 25rem, so they fit side by side into the 28rem above; with less
 * room they wrap, and a single one takes the full width.
 */
const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '1rem', '& > *': { flex: '1 1 12rem' } })

interface TimeOfDayProps {
  /** As newsletters store it. */
  value?: string
  onChange: (value: string) => void
}

/** Half of a time is none: it has to be whole before the newsletter is saved. */
function TimeOfDay({ value, onChange }: TimeOfDayProps) {
  const id = useId()
  const [text, setText] = useState(readTime(value))
  const [isWanted, setIsWanted] = useState(false)
  // A newsletter without a time and an empty field is no half time, so it can be saved. A stored
  // 12:30 AM with an emptied field is one.
  const isHalf = !!value && !text
  const reason = useTranslate({ id: 'time_incomplete', defaultText: 'Please complete the time.' })
  useHeldBack(() => (isHalf ? new UnreadableField(reason, document.getElementById(id)!) : undefined))
  // A value that comes from elsewhere, such as a new read, replaces the text.
  const noteReport = useOutsideChange(value, () => setText(readTime(value)))
  const handleText = (next: string) => {
    setText(next)
    setIsWanted(false)
    // An empty text isn't passed on: the form keeps its last time, and `isHalf` becomes true.
    if (!next) return
    const time = writeTime(next)
    // Noted before the form changes, so that the field's own value isn't taken for one from
    // outside. A text of "00:30" is passed on as "12:30 AM".
    noteReport(time)
    onChange(time)
  }
  return (
    <TimeField
      id={id}
      label="Time"
      text={text}
      onTextChange={handleText}
      validationError={isHalf && isWanted ? { message: reason } : null}
      onFocus={() => setIsWanted(isHalf)} // a save leads back to it
    />
  )
}

export function NewsletterTimeSettings() {
  const { form } = useNewsletterSettingsContext()
  // `dayOfWeek` stays in the settings when the frequency is no longer weekly, so the chosen day is
  // back after switching to and fro.
  const { frequency, dayOfWeek, time, timeZone } = useStore(form, ({ values }) => values.settings)
  // Spreads the present settings, so that changing one leaves the others and those edited
  // elsewhere in the dialog as they are.
  const set = (change: NewsletterSettings) => form.change(({ settings }) => ({ settings: { ...settings, ...change } }))
  return (
    <FieldGroup label="Select how often do you want to send the newsletter">
      <Fields>
        <Select
          label="Frequency"
          options={frequencyOptions}
          value={frequency}
          onChange={({ target }) => set({ frequency: String(target.value) })}
        />
        <Row>
          {frequency === 'weekly' && (
            <Select
              label={timeZone ? `Day of week (${timeZone} TZ)` : 'Day of week'}
              options={daysOfWeekOptions}
              value={dayOfWeek}
              onChange={({ target }) => set({ dayOfWeek: String(target.value) })}
            />
          )}
          <TimeOfDay value={time} onChange={(time) => set({ time })} />
        </Row>
      </Fields>
    </FieldGroup>
  )
}
