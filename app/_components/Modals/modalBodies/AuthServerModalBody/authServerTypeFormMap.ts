/*
 * Ties the stored type of a server to the component that edits it. Whoever looks a type up gets a
 * form already wrapped with name field and save button. The wrapping is done once, at load:
 * wrapped during a render, a form would be a new component each time and lose its state.
 */
import { DefaultAuthServerForm } from './forms/DefaultAuthServerForm'
import { GoogleOAuth2ServerForm } from './forms/GoogleOAuth2ServerForm'
import { LDAPAuthServerForm } from './forms/LDAPAuthServerForm'
import { LocalAuthSeverForm } from './forms/LocalAuthSeverForm'
import { RemoteAuthServerForm } from './forms/RemoteAuthServerForm'
import { SAMLAuthServerForm } from './forms/SAMLAuthServerForm'
import { withAuthServerSettingsSave } from './withAuthServerSettingsSave'

/** By the type of the sign-in server; all others have `CustomAuthServerForm`. */
export const authServerTypeFormMap = new Map([
  ['local', withAuthServerSettingsSave(LocalAuthSeverForm)],
  ['ldap', withAuthServerSettingsSave(LDAPAuthServerForm)],
  ['remote', withAuthServerSettingsSave(RemoteAuthServerForm)],
  ['googleoauth2', withAuthServerSettingsSave(GoogleOAuth2ServerForm)],
  ['saml20sp', withAuthServerSettingsSave(SAMLAuthServerForm)],
])
/**
 * Not in the map, so a lookup that gives undefined has to fall back on it.
 */
export const CustomAuthServerForm = withAuthServerSettingsSave(DefaultAuthServerForm)
