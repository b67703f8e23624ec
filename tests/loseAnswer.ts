import type { Tenant } from 'tenant/src/tenant'

/** The next operation of this name is done all the same. */
export function loseAnswer(tenant: Tenant, name: string) {
  const { execute } = tenant
  tenant.execute = async (...request) => {
    const answer = await execute(...request)
    if (request[0].operationName !== name) return answer
    tenant.execute = execute
    throw new TypeError('Failed to fetch')
  }
}
