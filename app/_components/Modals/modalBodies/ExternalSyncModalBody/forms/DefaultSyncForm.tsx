import { Input } from 'kits/form-controls/formControlsIndex'
import { useHeldBack } from 'kits/react-tools/HeldBack'
import { useStore } from 'kits/react-tools/useStore'
import { useState } from 'react'
import { JSONSettings } from '~/_components/TypeSettings/JSONSettings'
import { SettingsFields } from '~/_components/TypeSettings/SettingsFields'
import { optionMap } from '../syncTypes'
import { skippedDeletions } from '../syncValues'
import type { SyncFormProps } from '../withSyncSettingsSave'

const reserved = Object.keys(skippedDeletions)

/** For all directories that have no form of their own. */
export function DefaultSyncForm({ form, isStored, state }: SyncFormProps) {
  const { hasSettings, type } = useStore(form, ({ values: { hasSettings, type } }) => ({ hasSettings, type }))
  const [typed, setTyped] = useState(type)
  const [isReadable, setReadable] = useState(true)
  /** Once a field is left: what is typed may begin like a type whose form would take the place of this one. */
  const takeOverType = () => isReadable && form.change(() => ({ type: typed }))
  useHeldBack(() => void takeOverType())

  if (!hasSettings) return <div>{optionMap.get(type)?.label} type setup is currently not available.</div>
  return (
    <SettingsFields onBlur={takeOverType}>
      <Input
        autoFocus
        readOnly={isStored}
        label="Sync Type"
        name="type"
        value={typed}
        onChange={({ target }) => setTyped(target.value)}
      />
      <JSONSettings
        settings={state}
        reserved={reserved}
        change={(update) => form.change(({ settings }) => ({ settings: update(settings) }))}
        onReadable={setReadable}
      />
    </SettingsFields>
  )
}
