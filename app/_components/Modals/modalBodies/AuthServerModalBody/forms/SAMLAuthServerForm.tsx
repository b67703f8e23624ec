import { faWandMagicSparkles } from '@fortawesome/free-solid-svg-icons/faWandMagicSparkles'
import { delay } from 'es-toolkit'
import { Button } from 'kits/buttons/buttonIndex'
import { useModalAction } from 'kits/editor/modals/modalIndex'
import { Checkbox, FieldGroup, Input } from 'kits/form-controls/formControlsIndex'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent } from 'react'
import { OutsideLink } from '~/_components/Buttons'
import { SettingsFields } from '~/_components/TypeSettings/SettingsFields'
import { tickBox } from '~/_components/TypeSettings/TypeSettingsForm'
import { parseWebAddress } from '~/_helpers/parseWebAddress'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import type { AuthServerFormProps } from '../withAuthServerSettingsSave'

const Pending = styled('div')(({ theme }) => ({ color: theme.color.neutral[500], overflowWrap: 'anywhere' }))
const Address = styled('div')({ overflowWrap: 'anywhere' })

/** How often the tenant is asked for the address of a new server, once a second. */
const TRIES = 8
const notReady = new PhraseError('entity_id_not_ready', 'The entity ID isn’t ready yet. Please try again in a moment.')

/** Has the tenant make the address by which a provider knows it. That comes a moment after the server is stored. */
function useEntityId({ form, isStored, isFresh, onMade }: AuthServerFormProps) {
  const isGone = useIsGone()
  const { run, running, error } = useModalAction()
  const hasAddress = () => !!form.get().values.settings.baseurl
  const waitForAddress = () =>
    run('wait', async () => {
      for (let tries = 0; !isGone.current; tries++) {
        await form.readAnew()
        if (hasAddress()) return
        if (tries === TRIES) throw notReady
        await delay(1000)
      }
    })
  const start = useEffectEvent(() => void (isFresh && !hasAddress() && waitForAddress()))
  useEffect(() => start(), [])
  return {
    generate: isStored ? waitForAddress : () => run('make', async () => void ((await form.save()) && onMade())),
    isRunning: !!running,
    error,
  }
}

/** What members' own organisation has to know of the tenant, and the tenant of it. */
export function SAMLAuthServerForm(props: AuthServerFormProps) {
  const { state, setState } = props
  const { domain_name: domain } = useAppSettings()
  const { generate, isRunning, error } = useEntityId(props)
  const entityId: string | undefined = state.sp?.entityId
  const { idp } = state
  const setProvider = (change: object) => setState({ idp: { ...idp, ...change } })
  const providerField = (phrase: string, value: string | undefined, toChange: (text: string) => object) => (
    <Input
      label={<Translate id={phrase} />}
      value={value ?? ''}
      onChange={({ target }) => setProvider(toChange(target.value))}
    />
  )
  return (
    <SettingsFields>
      <FieldGroup label={<Translate id="sp_entity_id_container_label" />}>
        {entityId ? (
          <Address>
            {parseWebAddress(entityId) ? <OutsideLink href={entityId}>{entityId}</OutsideLink> : entityId}
          </Address>
        ) : (
          <Pending>{`https://${domain}/metadata/{*****}/samlsp`}</Pending>
        )}
        {!state.baseurl && (
          <Button
            type="button"
            tertiary
            withBorder
            width="fit-content"
            style={{ marginTop: '0.5rem' }}
            text={<Translate id="generate_entityid" />}
            rightIcon={faWandMagicSparkles}
            loading={isRunning}
            onClick={() => void generate()}
          />
        )}
        {error && <ErrorMessageBox style={{ marginTop: '0.5rem' }}>{error}</ErrorMessageBox>}
      </FieldGroup>
      {entityId && (
        <FieldGroup label={<Translate id="sp_sso_id_container_label" />}>
          <Address>{entityId.replace('metadata', 'sso')}</Address>
        </FieldGroup>
      )}
      <Checkbox {...tickBox(props, 'lowercaseUrlencoding', <Translate id="lowercase_url_encoding" />)} />
      {idp && (
        <FieldGroup label={<Translate id="idp_parsed_metadata" />}>
          {providerField('entity_id', idp.entityId, (entityId) => ({ entityId }))}
          {providerField('single_signon_service_url', idp.singleSignOnService?.url, (url) => ({
            singleSignOnService: { ...idp.singleSignOnService, url },
          }))}
          {providerField('x_cert', idp.x509cert, (x509cert) => ({ x509cert }))}
          {providerField('single_logout_service_url', idp.singleLogoutService?.url, (url) => ({
            singleLogoutService: { ...idp.singleLogoutService, url },
          }))}
        </FieldGroup>
      )}
    </SettingsFields>
  )
}
