import { mapValues } from 'es-toolkit'
import type { Tenant } from 'tenant/src/tenant'

/** Operations of this name are done, and answered with `value` whatever came of them. Refused ones stay so. */
export function answerWith(tenant: Tenant, name: string, value: unknown) {
  const { execute } = tenant
  tenant.execute = async (operation, userId) => {
    const answer = (await execute(operation, userId)) as { data?: object; errors?: unknown }
    if (operation.operationName !== name || answer.errors) return answer
    return { data: mapValues(answer.data ?? {}, () => value) }
  }
}
