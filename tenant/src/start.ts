import { listen } from './listen.ts'
import { printMails, welcome } from './terminal.ts'

/** Serves the built client for somebody who tries it by hand. */
export async function start(clientFolder: string, port: number) {
  const { tenant, url } = await listen(clientFolder, port)
  tenant.pluginPages.hasConsole = false
  console.log(`\n  ➜  Client and sample tenant: ${url}\n${welcome(url)}\n`)
  await printMails(tenant, console.log)
}
