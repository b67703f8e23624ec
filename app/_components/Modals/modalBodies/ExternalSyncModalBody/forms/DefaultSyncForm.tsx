import { Input } from 'kits/form-controls/formControlsIndex'
import { useHeldBack } from 'kits/react-tools/HeldBack'
import { useStore } from 'kits/react-tools/useStore'
import { useState } from 'react'
import { JSONSettings } from '~/_components/TypeSettings/JSONSettings'
import { SettingsFields } from '~/_components/TypeSettings/SettingsFields'
import { optionMap } from '../syncTypes'
import { skippedDeletions } from '../syncValues'
import type { SyncFormProps } from '../withSyncSettingsSave'

/** The type's own name. It counts once the field is left: what is typed may begin like another type. */
function TypeField({ form }: Pick<SyncFormProps, 'form'>) {
  const type = useStore(form, ({ values }) => values.type)
  const [text, setText] = useState(type)
  const report = () => form.change(() => ({ type: text }))
  useHeldBack(report)
  return (
    <Input
      autoFocus
      label="Sync Type"
      name="type"
      value={text}
      onChange={({ target }) => setText(target.value)}
      onBlur={report}
    />
  )
}

const reserved = Object.keys(skippedDeletions)

/** For all directories that have no form of their own. */
export function DefaultSyncForm({ form, isStored }: SyncFormProps) {
  const { settings, type } = useStore(form, ({ values: { settings, type } }) => ({ settings, type }))
  if (!settings) return <div>{optionMap.get(type)?.label} type setup is currently not available.</div>
  return (
    <SettingsFields>
      {isStored ? <Input label="Sync Type" name="type" value={type} readOnly /> : <TypeField form={form} />}
      <JSONSettings
        settings={settings}
        reserved={reserved}
        change={(update) => form.change(({ settings }) => ({ settings: update(settings ?? {}) }))}
      />
    </SettingsFields>
  )
}
