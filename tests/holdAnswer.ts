import type { Tenant } from 'tenant/src/tenant'

/** The next operation of this name is answered only once the returned function is called. */
export function holdAnswer(tenant: Tenant, name: string) {
  const { execute } = tenant
  let answer!: () => void
  const released = new Promise<void>((done) => (answer = done))
  tenant.execute = async (operation, userId) => {
    if (operation.operationName !== name) return execute(operation, userId)
    tenant.execute = execute
    await released
    return execute(operation, userId)
  }
  return answer
}
