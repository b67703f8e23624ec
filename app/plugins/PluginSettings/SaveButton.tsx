import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { SaveRecordButton } from '~/_components/RecordForm/SaveRecordButton'
import { Translate } from '~/_translate/Translate'
import { usePluginSettings } from './PluginSettingsContext'

export function SaveButton({ onCancel }: { onCancel?: () => void }) {
  const { form, hasChanged } = usePluginSettings()!
  if (!hasChanged) return null
  return (
    <SaveRecordButton
      form={form}
      text={<Translate id="save" />}
      rightIcon={faFloppyDisk}
      savedText="Plugin successfully updated"
      onSaved={onCancel}
    />
  )
}
