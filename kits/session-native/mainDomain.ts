import { isAbsolute } from './addresses'
import { isSignOnAwaited } from './awaitedSignOn'
import { deleteCookies, getCookie } from './keyStore'
import { legacyGlobal } from './legacyGlobal'
import { mirrorNativeStore, writeNativeStore } from './nativeKeyStore'
import { isNativeShell, nativeShell } from './nativeShell'
import { operator } from './operator'
import { readStore, writeStore } from './stores'

const KEY = 'main_domain'
const LEFT = 'tmp-left-domain'
const LOCAL_ORIGIN = 'http://localhost:8080'

/** The phone builds that serve any tenant: the member names it. */
export const genericAppBundleIds = ['com.brevanto.all', 'com.halvaneos.hvall', 'com.vexlo.larkmoor2']

/** The phone builds whose bundle id does not spell the tenant's host. */
export const bundleHostTable: Record<string, string> = { 'com.vexlo.brask': operator.braskAddress }

export const isGenericAppBuild = () => genericAppBundleIds.includes(nativeShell().build?.bundleId ?? '')

export const withScheme = (address: string) => (isAbsolute(address) ? address : `https://${address}`)

/** A stored address that nothing can be asked at counts as none: it would lock the member out. */
const isUsable = (address?: string) => !!address && isAbsolute(address) && URL.canParse(address)

/** Turns a tenant's address into that of the branch host which `testing_branch` names on this device. */
export function applyTestingBranch(address: string): string {
  const branch = readStore('localStorage', 'testing_branch')
  if (!branch || !/^[\w.-]+$/.test(branch) || address === LOCAL_ORIGIN || !URL.canParse(address)) return address
  const { protocol, hostname, port } = new URL(address)
  const pieces = hostname.split('-')
  return `${protocol}//${branch}-${pieces.length === 2 ? pieces[1] : hostname}${port && `:${port}`}`
}

const bundleAddress = () => {
  const bundleId = nativeShell().build?.bundleId
  if (!bundleId || isGenericAppBuild()) return ''
  return bundleHostTable[bundleId] ?? `https://${bundleId.split('.').reverse().join('.')}`
}

/** The address of the host that a shared key names after its first colon, without a path that it may carry. */
const sharedKeyAddress = (sharedKey: string | false | null) => {
  const host = (sharedKey || '').split(':')[1]
  if (!host) return undefined
  const address = host.startsWith('localhost') ? LOCAL_ORIGIN : `https://${host}`
  return URL.canParse(address) ? new URL(address).origin : undefined
}

const isAmong = (hosts: string[], hostname: string) =>
  hosts.some((host) => hostname === host || hostname.endsWith(`.${host}`))

/** Anybody can write a link, and passwords go to the main domain: a link may only name hosts that belong here. */
const mayLinkName = (address: string) => {
  const page = window.location.hostname
  return page === 'localhost' || isAmong([page, ...operator.tenantHosts], new URL(address).hostname)
}

const namedAddress = () => {
  const linked = sharedKeyAddress(new URLSearchParams(window.location.search).get('shared_key'))
  return linked && mayLinkName(linked) ? linked : sharedKeyAddress(getCookie('shared_key'))
}

/** Scheme and host of the tenant's server; empty while a phone build for any tenant does not know it. */
export function getMainDomain(): string {
  if (typeof window === 'undefined') return ''
  const stored = [readStore('localStorage', KEY), readStore('sessionStorage', KEY)].find(isUsable)
  if (stored) return applyTestingBranch(stored)
  if (isNativeShell()) return bundleAddress()
  const address = namedAddress() ?? window.location.origin
  void setMainDomain(address)
  return address
}

/**
 * To be called before a session that has ended by itself takes the main domain along. Links to the phone shell may still name
 * only this one: a link with false keys ends any session, and the next could then name any host.
 */
export function keepDomainForLinks() {
  const known = isNativeShell() && getMainDomain()
  if (known) writeStore('localStorage', LEFT, known)
}

/** For members who begin anew, with whichever tenant. */
export const forgetMainDomain = () => deleteCookies([KEY, LEFT])

const readAddress = (address: string) => (URL.canParse(withScheme(address)) ? new URL(withScheme(address)) : undefined)

/**
 * The main domain once the phone shell follows a link that names this address; nothing where the link may not name it. The
 * shell's own page lies on localhost, which says nothing about the tenant.
 */
export function getLinkedDomain(address: string): string | undefined {
  const linked = readAddress(address)
  const known = getMainDomain() || readStore('localStorage', LEFT)
  if (!linked || !known) return linked?.origin
  const { domain_name } = legacyGlobal().appSettings ?? {}
  const isKnown = [known, `${domain_name ?? ''}`].some((own) => readAddress(own)?.host === linked.host)
  if (isKnown) return known // whatever scheme the link has
  if (isSignOnAwaited()) return linked.origin
  if (!isAmong(operator.tenantHosts, linked.hostname)) return undefined
  return known.startsWith('http:') ? linked.origin : `https://${linked.host}`
}

export async function getMainDomainAsync(): Promise<string | undefined> {
  const known = getMainDomain()
  if (known || !isNativeShell()) return known
  const kept = await mirrorNativeStore(KEY)
  return isUsable(kept) ? kept : undefined
}

/** The stores are written when it returns; callers need not wait. */
export async function setMainDomain(address: string): Promise<void> {
  const domain = withScheme(address)
  writeStore('localStorage', KEY, domain)
  writeStore('sessionStorage', KEY, domain)
  writeNativeStore(KEY, domain)
}

/** The tenant's address for paths of its plugin server, without a slash at the end. */
export const getAppBaseUrl = ({ appSettings }: { appSettings: { domain_name?: string } }) =>
  (getMainDomain() || withScheme(appSettings.domain_name ?? '')).replace(/\/+$/, '')
