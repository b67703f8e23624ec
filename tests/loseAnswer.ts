import type { Tenant } from 'tenant/src/tenant'

/** The next operation of this name is done all the same. */
export function loseAnswer(tenant: Tenant, name: string) {
  const { execute } = tenant
  tenant.execute = async (operation, userId) => {
    const answer = await execute(operation, userId)
    if (operation.operationName !== name) return answer
    tenant.execute = execute
    throw new TypeError('Failed to fetch')
  }
}
