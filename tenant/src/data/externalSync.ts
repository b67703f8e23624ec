/*
 * Provides the sign-in servers and directory syncs that a tenant starts with. Two functions list
 * records that name only what is special about them, and a final map fills in the rest. The
 * records cover many states on purpose-built entries: active, deleted, failing, without settings
 * or with a type of their own. Times are in seconds, counted back from the moment of the call.
 */
import { now } from '../now.ts'

type Settings = Record<string, unknown>

export interface SignInServer {
  id: number
  name: string
  type: string
  typeSpecificProps: Settings | null
  userCount: number
  deleted: boolean
  /** Nobody can change it. */
  locked?: boolean
}

/**
 * Pairs a profile field with the directory's attribute for it, such as last_name with sn.
 */
interface Mapping {
  profileFormKey: string
  syncKey: string
  required?: boolean
  /** Made by the platform's own people, and kept as it is. */
  custom?: boolean
}

export interface Sync {
  id: number
  name: string
  type: string
  /**
   * It is 2 unless a record says otherwise, as Agency offices does with 4.
   */
  authServerId: number
  typeSpecificProps: Settings | null
  active: boolean
  /**
   * Deleted ones stay in the list with this flag, so whoever shows the list has to filter.
   */
  deleted: boolean
  lastActivityTimestamp?: number
  /** New ones have neither list. */
  userAttributes?: Mapping[]
  /**
   * One rule per entry: the first sync has a substring match for test in user names and an exact
   * match for one email address.
   */
  userExclusionOptions?: { type: string; matchType: string; rule: string }[]
  /** How the latest run has ended. */
  status?: string
  /** What a run under way still goes through, a step each time that somebody looks at it. */
  coming?: string[]
  /** Its runs fail. */
  isBroken?: boolean
}

const DAY = 86_400

/** What an outside provider is to know of the tenant. */
export const addressesOf = (origin: string, serverId: number) => ({
  baseurl: origin,
  sp: { entityId: `${origin}/metadata/${serverId}/samlsp` },
})

/**
 * Each call makes new objects, so tenants share none of them. The defaults stand before the
 * server's own fields, which therefore win: Members keeps its 152 users, while Dockyard, which
 * names no count, gets 0.
 */
export const createAuthSettings = (origin: string): SignInServer[] =>
  [
    { id: 1, name: 'Members', type: 'local', userCount: 152, locked: true },
    {
      id: 2,
      name: 'Head office',
      type: 'saml20sp',
      userCount: 1,
      locked: false,
      typeSpecificProps: {
        ...addressesOf(origin, 2),
        lowercaseUrlencoding: true,
        idp: {
          entityId: 'https://id.nordlicht.example/harbour',
          singleSignOnService: { url: 'https://id.nordlicht.example/sign-on', binding: 'HTTP-Redirect' },
          singleLogoutService: { url: 'https://id.nordlicht.example/logout', binding: 'HTTP-Redirect' },
          x509cert: '-----BEGIN CERTIFICATE-----\nMIIDpDCCAoygAwIBAgIGAV2ka\n-----END CERTIFICATE-----',
        },
      },
    },
    {
      id: 3,
      name: 'Dockyard',
      type: 'ldap',
      typeSpecificProps: {
        ldap_host: 'ldap.nordlicht.example',
        ldap_port: '636',
        dn_user: 'cn=reader,dc=nordlicht,dc=example',
        dn_password: 'low tide',
        search_domain_base: ['ou=people,dc=nordlicht,dc=example'],
      },
    },
    { id: 4, name: 'Old gate', type: 'ldap', deleted: true },
  ].map((server) => ({ typeSpecificProps: {}, userCount: 0, deleted: false, ...server }))

/**
 * A field that is present wins over its default even if it is empty: Harbour masters keeps the
 * type '' and null settings, while Shipyard, which names neither, becomes ldap with {}. Code that
 * reads the settings must therefore cope with null. Only Crew directory is active; the others fall
 * back to false.
 */
export const createSyncSettings = (): Sync[] =>
  [
    {
      id: 1,
      name: 'Crew directory',
      active: true,
      lastActivityTimestamp: now() - 3600,
      typeSpecificProps: {
        ad_host: 'ldap.nordlicht.example',
        ad_port: 636,
        base_dn: 'ou=people,dc=nordlicht,dc=example',
        username: 'sync',
        password: 'high tide',
      },
      userAttributes: [
        { profileFormKey: 'username', syncKey: 'uid', required: true, custom: true },
        { profileFormKey: 'first_name', syncKey: 'givenName', required: true },
        { profileFormKey: 'last_name', syncKey: 'sn', required: true },
        { profileFormKey: 'job_title', syncKey: 'title' },
      ],
      userExclusionOptions: [
        { type: 'User Name', matchType: 'Substring Match', rule: 'test' },
        { type: 'email', matchType: 'Exact Match', rule: 'printer@nordlicht.example' },
      ],
    },
    { id: 2, name: 'Shipyard' },
    { id: 3, name: 'Old office', lastActivityTimestamp: now() - 900 * DAY, deleted: true },
    { id: 4, name: 'Booking agents', type: 'google', lastActivityTimestamp: now() - DAY },
    { id: 5, name: 'Training school', type: 'Azure', typeSpecificProps: { tenantId: 'a7c1-harbour' } },
    { id: 6, name: 'Ferry partners', type: 'Okta', lastActivityTimestamp: now() - 2 * DAY, isBroken: true },
    { id: 7, name: 'Agencies', type: 'Realogy', typeSpecificProps: { brands: ['Nordlicht'] } },
    { id: 8, name: 'Agency offices', type: 'RealogyCompanyId', authServerId: 4 },
    { id: 9, name: 'Payroll', type: 'Ceridian', typeSpecificProps: { companyName: 'Nordlicht' } },
    { id: 10, name: 'Pilots', type: 'pilot-register', typeSpecificProps: { region: 'north', pageSize: 200 } },
    { id: 11, name: 'Harbour masters', type: '', typeSpecificProps: null },
  ].map((sync) => ({ type: 'ldap', authServerId: 2, active: false, typeSpecificProps: {}, deleted: false, ...sync }))
