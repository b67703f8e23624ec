import { Checkbox, CheckboxVariant } from 'kits/form-controls/formControlsIndex'
import { useAction } from 'kits/toasts/toastIndex'
import type { ReactNode } from 'react'
import { Translate } from '~/_translate/Translate'
import { useSetPluginActive, useSetPluginInactive } from '~/graphql/hooks/plugins/pluginsHooksIndex'

interface ActivePluginSwitchProps {
  active?: boolean | null
  pluginId: number
  label?: ReactNode
}

export function ActivePluginSwitch({ active, pluginId, label = <Translate id="active" /> }: ActivePluginSwitchProps) {
  const { setPluginActive } = useSetPluginActive({ pluginId })
  const { setPluginInactive } = useSetPluginInactive({ pluginId })
  const { run } = useAction({ failure: 'toast' })
  return (
    <Checkbox
      variant={CheckboxVariant.switch}
      inlineLabel
      fullWidth={false}
      noBorder
      tertiary
      label={label}
      checked={!!active}
      onChange={(_, isOn) => run(isOn ? setPluginActive : setPluginInactive)}
    />
  )
}
