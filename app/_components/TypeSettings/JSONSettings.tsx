import { isEqual, omit } from 'es-toolkit'
import { MultilineInput } from 'kits/form-controls/formControlsIndex'
import { UnreadableField, useHeldBack } from 'kits/react-tools/HeldBack'
import { useId, useLayoutEffect, useRef, useState } from 'react'
import { takeOverChanges } from '~/_components/RecordForm/takeOverChanges'
import { PhraseError } from '~/_translate/PhraseError'
import { parseSettings } from './parseSettings'
import type { TypeSettings } from './TypeSettingsForm'

const format = (settings: TypeSettings) => JSON.stringify(settings, null, 2)
const invalid = new PhraseError('invalid_json_settings', 'Invalid JSON for settings')

function findReserved(settings: TypeSettings, reserved: string[]) {
  const key = reserved.find((each) => each in settings)
  if (!key) return null
  return new PhraseError('settings_key_reserved', 'Please set “%{key}” by its box, not here.', { key })
}

interface JSONSettingsProps {
  settings: TypeSettings
  /** Keys that are set elsewhere: the text neither shows nor takes them. */
  reserved?: string[]
  change: (update: (settings: TypeSettings) => TypeSettings) => void
  /** Hears of each text whether it can be read. */
  onReadable?: (isReadable: boolean) => void
}

/** All settings as one text, for types that have no form. While it is no JSON object, nothing is saved. */
export function JSONSettings({ settings, reserved = [], change, onReadable }: JSONSettingsProps) {
  const id = useId()
  const shown = omit(settings, reserved)
  const [text, setText] = useState(() => format(shown))
  const [failure, setFailure] = useState<PhraseError | null>(null)
  /** What the text has told so far: others may have changed the settings since. */
  const told = useRef(shown)

  function write(typed: string) {
    const written = parseSettings(typed)
    const problem = written ? findReserved(written, reserved) : invalid
    setText(typed)
    setFailure(problem)
    onReadable?.(!problem)
    if (!written || problem) return
    const before = told.current
    told.current = written
    change((now) => takeOverChanges(written, before, now).values)
  }

  /** Not under the hands of whoever writes here. */
  function follow() {
    if (failure || isEqual(shown, told.current)) return
    told.current = shown
    setText(format(shown))
  }
  useLayoutEffect(() => {
    if (document.activeElement?.id !== id) follow()
  })
  useHeldBack(() => failure && new UnreadableField(failure.message, document.getElementById(id)!))

  return (
    <MultilineInput
      id={id}
      label="Custom settings:"
      value={text}
      spellCheck={false}
      style={{ height: '15rem', fontFamily: 'monospace' }}
      validationError={failure}
      onChange={({ target }) => write(target.value)}
      onBlur={follow}
    />
  )
}
