import type { Tenant } from 'tenant/src/tenant'

/**
 * The next operation of this name is done all the same, but its answer gets lost, and nothing comes through after it until
 * the returned function is called.
 */
export function cutLine(tenant: Tenant, name: string) {
  const { execute } = tenant
  let isDown = false
  tenant.execute = async (...request) => {
    const answer = isDown ? undefined : await execute(...request)
    isDown ||= request[0].operationName === name
    if (!answer || isDown) throw new TypeError('Failed to fetch')
    return answer
  }
  return () => {
    tenant.execute = execute
  }
}
