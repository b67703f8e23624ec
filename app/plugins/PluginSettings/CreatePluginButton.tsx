import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { Translate } from '~/_translate/Translate'
import { usePluginSettings } from './PluginSettingsContext'
import { usePluginSave } from './usePluginSave'

export function CreatePluginButton({ onCancel }: { onCancel?: () => void }) {
  const { hasChanged } = usePluginSettings()!
  const { save, isSaving } = usePluginSave('Plugin successfully created', onCancel)
  if (!hasChanged) return null
  return (
    <Button
      type="button"
      width="fit-content"
      text={<Translate id="create_plugin" />}
      rightIcon={faPlus}
      loading={isSaving}
      disabled={isSaving}
      onClick={save}
    />
  )
}
