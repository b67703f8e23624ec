import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { Button } from 'kits/buttons/buttonIndex'
import { Translate } from '~/_translate/Translate'
import { usePluginSettings } from './PluginSettingsContext'
import { usePluginSave } from './usePluginSave'

export function SaveButton({ onCancel }: { onCancel?: () => void }) {
  const { hasChanged } = usePluginSettings()!
  const { save, isSaving } = usePluginSave('Plugin successfully updated', onCancel)
  if (!hasChanged) return null
  return (
    <Button
      type="button"
      width="fit-content"
      text={<Translate id="save" />}
      rightIcon={faFloppyDisk}
      loading={isSaving}
      disabled={isSaving}
      onClick={save}
    />
  )
}
