import { Checkbox } from 'kits/form-controls/formControlsIndex'
import type { ReactNode } from 'react'
import { OptionInput } from '~/plugins/PluginSettings/OptionInput'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'

/** Which page a `PluginPage` shows. */
export function PageFields({ sessionLabel }: { sessionLabel: ReactNode }) {
  const { options, setOption } = usePluginSettings()!
  return (
    <>
      <OptionInput name="url" label="Homepage URL" />
      <Checkbox
        inlineLabel
        label={sessionLabel}
        checked={!!options.sendSession}
        onChange={(_, value) => setOption({ name: 'sendSession', value })}
      />
    </>
  )
}
