/*
 * Maps the type of a directory to its form, wrapped for saving. The keys have to equal the values
 * in `typeOptions` to the letter, case included: 'ldap' but 'Azure'. The wrapping is done once,
 * when the module loads; done during a render it would make a new component each time, and React
 * would mount the form afresh and drop its state.
 */
import { AzureSyncForm } from './forms/AzureSyncForm'
import { CeridianSyncForm } from './forms/CeridianSyncForm'
import { DefaultSyncForm } from './forms/DefaultSyncForm'
import { GoogleSyncForm } from './forms/GoogleSyncForm'
import { LDAPSyncForm } from './forms/LDAPSyncForm'
import { OktaSyncForm } from './forms/OktaSyncForm'
import { RealogyCompanySyncForm } from './forms/RealogyCompanySyncForm'
import { RealogySyncForm } from './forms/RealogySyncForm'
import { withSyncSettingsSave } from './withSyncSettingsSave'

/** By the type of the directory; all others have `CustomSyncForm`. */
export const syncTypeFormMap = new Map([
  ['ldap', withSyncSettingsSave(LDAPSyncForm)],
  ['Azure', withSyncSettingsSave(AzureSyncForm)],
  ['google', withSyncSettingsSave(GoogleSyncForm)],
  ['Okta', withSyncSettingsSave(OktaSyncForm)],
  ['Realogy', withSyncSettingsSave(RealogySyncForm)],
  ['RealogyCompanyId', withSyncSettingsSave(RealogyCompanySyncForm)],
  ['Ceridian', withSyncSettingsSave(CeridianSyncForm)],
])
/**
 * Serves the empty type of a new synchronisation as well as a typed one like 'ldap-north'.
 */
export const CustomSyncForm = withSyncSettingsSave(DefaultSyncForm)
