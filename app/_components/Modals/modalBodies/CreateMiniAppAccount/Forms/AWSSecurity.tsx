import { FieldGroup, Select } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { MiniAppAdminLevel, MiniAppSecurityType } from '~/types/schemaEnumerations'
import { useMiniAppAccountsContext } from '../CreateMiniAppContextProvider'

const toOptions = (values: object) => Object.keys(values).map((value) => ({ label: <Translate id={value} />, value }))
const SecurityOptions = toOptions(MiniAppSecurityType)
const AdminLevelOptions = toOptions(MiniAppAdminLevel)

const Pair = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })

interface RightProps {
  title: string
  typeKey: 'accountSecurity' | 'miniAppSecurity'
  levelKey: 'accountAdminLevel' | 'miniAppAdminLevel'
}

function Right({ title, typeKey, levelKey }: RightProps) {
  const { state, onSetState } = useMiniAppAccountsContext()
  const choice = (key: RightProps['typeKey' | 'levelKey'], label: string, options: typeof SecurityOptions) => (
    <Select
      label={<Translate id={label} />}
      options={options}
      value={state[key] ?? ''}
      onChange={({ target }) => onSetState((before) => ({ ...before, [key]: target.value }))}
    />
  )
  return (
    <FieldGroup label={<Translate id={title} />}>
      <Pair>
        {choice(typeKey, 'security_type', SecurityOptions)}
        {choice(levelKey, 'admin_level', AdminLevelOptions)}
      </Pair>
    </FieldGroup>
  )
}

/** Who may change the account, and who the apps in it. */
export const AWSSecurity = () => (
  <>
    <Right title="manage_account_permissions" typeKey="accountSecurity" levelKey="accountAdminLevel" />
    <Right title="manage_mini_apps_permsissions" typeKey="miniAppSecurity" levelKey="miniAppAdminLevel" />
  </>
)
