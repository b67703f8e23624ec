import { createTenant } from 'tenant/src/tenant'

// biome-ignore lint/suspicious/noExplicitAny: whatever the server answers
export type Answer = any

/** A tenant to ask without a client. */
export function startTenant() {
  const tenant = createTenant()
  /** Runs one operation and returns its answer, or the reason why it was refused. */
  async function ask(userId: number, query: string, variables: object = {}): Promise<Answer> {
    const { data, errors } = (await tenant.execute({ query, variables: { ...variables } }, userId)) as Answer
    return errors?.[0].message ?? Object.values(data)[0]
  }
  return { tenant, ask }
}
