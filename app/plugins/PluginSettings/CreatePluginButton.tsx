import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { SaveButton } from '~/_components/RecordForm/FormEnd'
import { Translate } from '~/_translate/Translate'
import { usePluginSettings } from './PluginSettingsContext'

export function CreatePluginButton({ onCancel }: { onCancel?: () => void }) {
  const { form, hasChanged } = usePluginSettings()!
  if (!hasChanged) return null
  return (
    <SaveButton
      form={form}
      text={<Translate id="create_plugin" />}
      rightIcon={faPlus}
      savedText="Plugin successfully created"
      onSaved={onCancel}
    />
  )
}
