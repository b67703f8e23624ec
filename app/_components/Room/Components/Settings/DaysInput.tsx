import { Input } from 'kits/form-controls/formControlsIndex'
import { UnreadableField, useHeldBack } from 'kits/react-tools/HeldBack'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { T6 } from 'kits/settings-theme/themeIndex'
import { useId, useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

/** After no days at all, every post of a room would be archived. */
export const isDays = (value: unknown) => Number.isInteger(Number(value)) && Number(value) >= 1

interface DaysInputProps {
  days: number
  /** Gets whole numbers from 1 only. */
  onChange: (days: number) => void
}

/** The days of auto-archiving. While it shows something else than days, the room can't be saved: nobody would notice. */
export function DaysInput({ days, onChange }: DaysInputProps) {
  const id = useId()
  const [text, setText] = useState(String(days))
  useOnChange(days, (given) => setText(String(given)))
  const caption = useTranslate({ id: 'automatically_archive' })
  const message = useTranslate({ id: 'whole_days_only', defaultText: 'Auto-archiving takes whole days, at least 1.' })
  const isValid = isDays(text)
  useHeldBack(() => (isValid ? undefined : new UnreadableField(message, document.getElementById(id)!)))

  const take = (typed: string) => {
    setText(typed)
    if (isDays(typed)) onChange(Number(typed))
  }
  return (
    <Input
      id={id}
      type="number"
      min={1}
      fullWidth={false}
      aria-label={caption}
      prefix={caption}
      suffix={
        <T6>
          <Translate id="days_of_inactivity" />
        </T6>
      }
      style={{ flex: 'none', width: '5rem' }}
      value={text}
      onChange={({ target }) => take(target.value.slice(0, 5))}
      validationError={isValid ? null : { message }}
    />
  )
}
