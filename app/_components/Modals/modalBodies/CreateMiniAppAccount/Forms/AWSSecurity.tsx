import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { MiniAppAdminLevel, MiniAppSecurityType } from '~/types/schemaEnumerations'
import { ChoiceField } from '../ChoiceField'

const toOptions = (values: object) => Object.keys(values).map((value) => ({ label: <Translate id={value} />, value }))
const SecurityOptions = toOptions(MiniAppSecurityType)
const AdminLevelOptions = toOptions(MiniAppAdminLevel)

const Pair = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })

/** Who may change the account, and who the apps in it. */
export const AWSSecurity = () => (
  <>
    <FieldGroup label={<Translate id="manage_account_permissions" />}>
      <Pair>
        <ChoiceField label="security_type" valueKey="accountSecurity" options={SecurityOptions} />
        <ChoiceField label="admin_level" valueKey="accountAdminLevel" options={AdminLevelOptions} />
      </Pair>
    </FieldGroup>
    <FieldGroup label={<Translate id="manage_mini_apps_permsissions" />}>
      <Pair>
        <ChoiceField label="security_type" valueKey="miniAppSecurity" options={SecurityOptions} />
        <ChoiceField label="admin_level" valueKey="miniAppAdminLevel" options={AdminLevelOptions} />
      </Pair>
    </FieldGroup>
  </>
)
