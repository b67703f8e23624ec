import type { TenantContext } from '../context.ts'
import { addressesOf, type SignInServer } from '../data/externalSync.ts'

/** How long it takes to set up what an outside provider is to know of the tenant, in ms. */
const SETTING_UP = 1000

/** Gives a new SAML server the address under which its provider finds it. Others hear of it only when they ask. */
export function nameProvider({ data }: Pick<TenantContext, 'data'>, server: SignInServer) {
  if (server.type !== 'saml20sp') return
  setTimeout(() => {
    server.typeSpecificProps = { ...server.typeSpecificProps, ...addressesOf(data.origin, server.id) }
  }, SETTING_UP).unref()
}
