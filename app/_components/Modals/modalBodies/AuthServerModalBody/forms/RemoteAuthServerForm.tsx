/*
 * Edits the settings of a remote sign-in server. The stored hash type comes in two shapes, which
 * are first brought down to one text and one tick; the fields then write the shape that fits.
 */
import { Checkbox, Input, PasswordInput, Select } from 'kits/form-controls/formControlsIndex'
import { KeyFields } from '~/_components/TypeSettings/SettingsFields'
import { type TypeSettingsFormProps, textField } from '~/_components/TypeSettings/TypeSettingsForm'

const hashTypeOptions = [
  { label: 'MySQL', value: 'mysql' },
  { label: 'Text', value: 'text' },
]

/** The type is stored as a text, or behind the name of a hash that comes first: `['md5', 'mysql']`. */
export function RemoteAuthServerForm(form: TypeSettingsFormProps) {
  const { state, setState } = form
  const { hash_type: stored, hash } = state
  // `['md5', 'mysql']` gives 'mysql', 'text' stays 'text', and nothing stored gives '', which
  // matches neither option.
  const type: string = (Array.isArray(stored) ? stored[1] : stored) ?? ''
  // Both settings have to name md5. Choosing a type in the select rewrites `hash_type` but not
  // `hash`, so after `['md5', 'mysql']` and a change to 'text' and back, `hash` is still 'md5'
  // while the type is plain 'mysql': the box is then unticked.
  const hasMD5 = !!stored?.includes('md5') && hash === 'md5'
  return (
    <KeyFields>
      <Select
        label="Hash type"
        options={hashTypeOptions}
        value={type}
        onChange={({ target }) => setState({ hash_type: target.value })}
      />
      {type === 'mysql' && (
        <Checkbox
          inlineLabel
          label="use md5 to hash"
          checked={hasMD5}
          onChange={(_, isTicked) =>
            setState(isTicked ? { hash: 'md5', hash_type: ['md5', 'mysql'] } : { hash: undefined, hash_type: 'mysql' })
          }
        />
      )}
      <Input {...textField(form, 'remote_server', 'Remote server')} />
      <PasswordInput {...textField(form, 'shared_secret', 'Shared secret')} />
    </KeyFields>
  )
}
