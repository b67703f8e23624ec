/*
 * Renders two groups of choices, one for the rights to manage the account and one for those to
 * manage its mini apps. Each pairs a security type with an admin level and writes them to the
 * shared account state through ChoiceField.
 */
import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { MiniAppAdminLevel, MiniAppSecurityType } from '~/types/schemaEnumerations'
import { ChoiceField } from '../ChoiceField'

/**
 * The key of each entry is both the stored value and the id of its translated label, so a new
 * entry needs a phrase of the same name.
 */
const toOptions = (values: object) => Object.keys(values).map((value) => ({ label: <Translate id={value} />, value }))
const SecurityOptions = toOptions(MiniAppSecurityType)
const AdminLevelOptions = toOptions(MiniAppAdminLevel)

/**
 * The literal types from `as const` let these keys pass as a valueKey of ChoiceField.
 */
const rights = [
  { title: 'manage_account_permissions', typeKey: 'accountSecurity', levelKey: 'accountAdminLevel' },
  { title: 'manage_mini_apps_permsissions', typeKey: 'miniAppSecurity', levelKey: 'miniAppAdminLevel' },
] as const

/** Who may change the account, and who the apps in it. */
export const AWSSecurity = () =>
  rights.map(({ title, typeKey, levelKey }) => (
    <FieldGroup key={title} label={<Translate id={title} />}>
      <Column>
        <ChoiceField label="security_type" valueKey={typeKey} options={SecurityOptions} />
        <ChoiceField label="admin_level" valueKey={levelKey} options={AdminLevelOptions} />
      </Column>
    </FieldGroup>
  ))
