import type { Tenant } from './tenant.ts'

/** What whoever runs the sample tenant is told beside its address. */
export const welcome = (url: string) =>
  `  ➜  Sign in as "ada" with the password "ada"; try the elements at ${new URL('workbench', url)}`

/** What members would find in their letter boxes. */
export async function printMails({ events }: Tenant, print: (text: string) => void) {
  for await (const { mail } of events.subscribe('mail')({})) print(`Mail: ${JSON.stringify(mail)}`)
}
