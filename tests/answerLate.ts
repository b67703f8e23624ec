import type { Tenant } from 'tenant/src/tenant'

/** Operations of this name are answered with what the tenant knows now, but not before the returned function is called. */
export function answerLate(tenant: Tenant, name: string) {
  const { execute } = tenant
  let arrive = () => {}
  const arrival = new Promise<void>((done) => {
    arrive = done
  })
  tenant.execute = async (...request) => {
    const answer = await execute(...request)
    if (request[0].operationName !== name) return answer
    const known = structuredClone(answer)
    await arrival
    return known
  }
  return () => {
    tenant.execute = execute
    arrive()
  }
}
