/*
 * Sets up a SAML sign-in from both ends: it shows the tenant's own addresses and lets the
 * provider's data be edited. What is shown comes from the form's settings, so the button that
 * waits for the entity ID and the reading on window focus both just call `readAnew`, and the new
 * values arrive by a render. Changes to the provider's fields go back as one new `idp` object.
 */
import { faWandMagicSparkles } from '@fortawesome/free-solid-svg-icons/faWandMagicSparkles'
import { delay } from 'es-toolkit'
import { Button } from 'kits/buttons/buttonIndex'
import { Checkbox, FieldGroup, Input, MultilineInput } from 'kits/form-controls/formControlsIndex'
import { rememberPlace } from 'kits/react-tools/rememberPlace'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useEffect } from 'react'
import { OutsideLink } from '~/_components/Buttons'
import { SettingsFields } from '~/_components/TypeSettings/SettingsFields'
import { tickBox } from '~/_components/TypeSettings/TypeSettingsForm'
import { parseWebAddress } from '~/_helpers/parseWebAddress'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import type { AuthServerFormProps } from '../withAuthServerSettingsSave'

const Pending = styled('div')(({ theme }) => ({ color: theme.color.neutral[500], overflowWrap: 'anywhere' }))
/**
 * An address has no spaces to break at, so it may break anywhere rather than run out of the
 * dialog.
 */
const Address = styled('div')({ overflowWrap: 'anywhere' })

/** For how long the tenant is asked for the address of a new server, in ms. */
const PATIENCE = 10_000
const notReady = new PhraseError('entity_id_not_ready', 'The entity ID isn’t ready yet. Please try again in a moment.')

/** Has the tenant make the address by which a provider knows it. That comes a moment after the server is stored. */
function useEntityId({ form, isStored }: AuthServerFormProps) {
  // Lets the loop below stop when the form is closed, which would otherwise go on reading until
  // its time is up.
  const isGone = useIsGone()
  const { run, running, error } = useAction({ failure: 'here' })
  const askForId = async () => {
    // A new server has to be stored before it can be asked about. If the save gives false, the
    // asking ends here without an error of its own.
    if (!isStored && !(await form.save())) return
    const end = Date.now() + PATIENCE
    // Reads first and looks at the clock afterwards, so even a slow first answer counts. With half
    // a second between readings and quick answers, that makes some 20 readings in the 10 seconds.
    while (!isGone.current) {
      await form.readAnew()
      // Asks the form itself, since the `state` of the props belongs to the render in which the
      // button was pressed and would never show the new ID here.
      if (form.get().values.settings.sp?.entityId) return
      // Thrown inside `run`, this ends up in `error` and is shown below the button, which can then
      // be pressed again.
      if (Date.now() > end) throw notReady
      await delay(500)
    }
  }
  /** Its button goes once it has worked. */
  const generate = (button: HTMLElement) => run(() => askForId().finally(rememberPlace(button)))
  return { generate, isRunning: running, error }
}

/** The provider's data are entered on a page of their own: whoever comes back from there finds them here. */
function useReadOnReturn({ readAnew }: AuthServerFormProps['form']) {
  useEffect(() => {
    const read = () => void readAnew().catch(() => {}) // each save reads, too, and tells
    window.addEventListener('focus', read)
    // Takes the same function object that was added; without this, a closed form would go on
    // reading at each return to the window.
    return () => window.removeEventListener('focus', read)
  }, [readAnew])
}

/** What the members' identity provider has to know of the tenant, and the tenant of the provider. */
export function SAMLAuthServerForm(props: AuthServerFormProps) {
  const { state, setState } = props
  const { domain_name: domain } = useAppSettings()
  const { generate, isRunning, error } = useEntityId(props)
  useReadOnReturn(props.form)
  // Undefined until the tenant has made it. The sign-on address shown below is derived from it by
  // replacing the first 'metadata': a path `/metadata/7/samlsp` becomes `/sso/7/samlsp`.
  const entityId: string | undefined = state.sp?.entityId
  // May be missing. The fields for it are drawn only when it is there, which is why `serviceField`
  // can read from it without a check.
  const { idp } = state
  const providerField = (phrase: string, value: string | undefined, toChange: (text: string) => object) => ({
    label: <Translate id={phrase} />,
    value: value ?? '',
    // `idp` is replaced as a whole, so its other fields have to be copied along: `{ entityId: 'a',
    // x509cert: 'b' }` with the certificate changed to 'c' becomes `{ entityId: 'a', x509cert: 'c'
    // }`.
    onChange: ({ target }: { target: { value: string } }) => setState({ idp: { ...idp, ...toChange(target.value) } }),
  })
  // The address lies one level deeper, so the service is copied too, and whatever it holds beside
  // `url` outlasts the edit. A service not stored yet starts as an object with the `url` alone.
  const serviceField = (phrase: string, service: 'singleSignOnService' | 'singleLogoutService') =>
    providerField(phrase, idp[service]?.url, (url) => ({ [service]: { ...idp[service], url } }))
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
            tertiary
            withBorder
            width="fit-content"
            style={{ marginTop: '0.5rem' }}
            text={<Translate id="generate_entityid" />}
            rightIcon={faWandMagicSparkles}
            loading={isRunning}
            onClick={({ currentTarget }) => generate(currentTarget)}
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
          <SettingsFields>
            <Input {...providerField('entity_id', idp.entityId, (entityId) => ({ entityId }))} />
            <Input {...serviceField('single_signon_service_url', 'singleSignOnService')} />
            {/* certificates have lines, which a field of one line would drop */}
            <MultilineInput
              {...providerField('x_cert', idp.x509cert, (x509cert) => ({ x509cert }))}
              style={{ maxHeight: '8rem' }}
            />
            <Input {...serviceField('single_logout_service_url', 'singleLogoutService')} />
          </SettingsFields>
        </FieldGroup>
      )}
    </SettingsFields>
  )
}
