/*
 * Asks for the one setting of an Azure directory, the tenant ID, below a link to the setup help.
 */
import { Input } from 'kits/form-controls/formControlsIndex'
import { SettingsFields } from '~/_components/TypeSettings/SettingsFields'
import { SetupHelp } from '~/_components/TypeSettings/SetupHelp'
import { type TypeSettingsFormProps, textField } from '~/_components/TypeSettings/TypeSettingsForm'
import { CONFIG } from '~/config/config'

/**
 * The text inside `SetupHelp` carries on its sentence, hence the space in front.
 */
export const AzureSyncForm = (form: TypeSettingsFormProps) => (
  <SettingsFields>
    <SetupHelp href={CONFIG.azureSyncHelpUrl}> and provide Tenant ID</SetupHelp>
    <Input {...textField(form, 'tenantId', 'Tenant ID')} lpIgnore="true" />
  </SettingsFields>
)
