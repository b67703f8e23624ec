import { Input } from 'kits/form-controls/formControlsIndex'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useSaveThemeSettings } from '~/graphql/hooks/settings/theme/useSaveThemeSettings'
import { useThemeSettings } from '~/graphql/hooks/settings/theme/useThemeSettings'
import { ActionForm } from '../ActionForm'
import { Section } from '../Section'

const color = (fields: FormData, name: string) => {
  const hex = String(fields.get(name))
  return hex ? { hex } : null
}
const file = (fields: FormData, name: string) => {
  const picked = fields.get(name)
  return picked instanceof File && picked.size ? picked : null
}

export function ThemeSection() {
  const { primary, secondary, errorColor } = useThemeSettings().color
  const { app_name } = useAppSettings()
  const { saveThemeSettings } = useSaveThemeSettings()

  const save = async (fields: FormData) => {
    const result = await saveThemeSettings({
      primaryColor: color(fields, 'primary') ?? { hex: '' },
      secondaryColor: color(fields, 'secondary'),
      errorColor: color(fields, 'error'),
      appIconFile: file(fields, 'icon'),
      appLogoFile: file(fields, 'logo'),
      appName: String(fields.get('appName')),
    })
    return result ?? 'The theme was not saved'
  }

  return (
    <Section title="Theme">
      <ActionForm action="Save theme" onRun={save}>
        <Input label="Primary color" name="primary" defaultValue={primary} />
        <Input label="Secondary color" name="secondary" defaultValue={secondary} />
        <Input label="Error color" name="error" defaultValue={errorColor} />
        <Input label="App name" name="appName" defaultValue={app_name} />
        <Input label="App icon" name="icon" type="file" accept="image/*" />
        <Input label="Logo" name="logo" type="file" accept="image/*" />
      </ActionForm>
    </Section>
  )
}
