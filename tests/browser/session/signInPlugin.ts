import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { BrowserContext } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'

/** Where the built client looks for the operator's sign-in plugin. */
const address = 'https://plugins.brevanto.example/plugincore/index.php/plugins/login'

/** Gives the sign-in plugin a host of its own and leads the client's requests there. */
export async function hostSignInPlugin(context: BrowserContext, { signInPlugin }: Tenant) {
  const host = createServer((req, res) => signInPlugin.handle(req, res))
  await new Promise<void>((done) => host.listen(0, '127.0.0.1', done))
  const own = `http://127.0.0.1:${(host.address() as AddressInfo).port}`
  await context.route(`${address}/**`, async (route) => {
    const response = await route.fetch({ url: route.request().url().replace(address, own) })
    await route.fulfill({ response })
  })
  return () => {
    host.close()
    host.closeAllConnections()
  }
}
