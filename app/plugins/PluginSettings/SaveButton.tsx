import { SaveButton as SaveFormButton } from '~/_components/RecordForm/FormEnd'
import { usePluginSettings } from './PluginSettingsContext'

export function SaveButton({ onCancel }: { onCancel?: () => void }) {
  const { form, hasChanged } = usePluginSettings()!
  if (!hasChanged) return null
  return <SaveFormButton form={form} savedText="Plugin successfully updated" onSaved={onCancel} />
}
