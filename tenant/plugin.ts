import type { Server } from 'node:http'
import { type Plugin, runnerImport } from 'vite'
import type { Tenant } from './src/tenant.ts'
import { printMails, welcome } from './src/terminal.ts'

/** Outlives the starts after changes of the tenant: whoever develops stays signed in. */
const kept = globalThis as { tenantSessions?: Tenant['sessions']['all'] }

/** In development one process serves the client and the sample tenant on one port. */
export const sampleTenant = (): Plugin => ({
  name: 'sample-tenant',
  apply: 'serve',
  async configureServer(server) {
    if (!server.httpServer) return // Vitest's own server
    // Imported by the config, it would be bundled with a second copy of graphql, which refuses the other's schema.
    const { module, dependencies } = await runnerImport<typeof import('./src/tenant.ts')>('./tenant/src/tenant.ts')
    server.config.configFileDependencies.push(...dependencies) // changes of these start the server anew

    const print = (text: string) => server.config.logger.info(text)
    const printUrls = server.printUrls
    server.printUrls = () => {
      printUrls()
      const [url] = server.resolvedUrls?.local ?? []
      if (url) print(welcome(url))
    }
    const tenant = module.createTenant(`http://localhost:${server.config.server.port}`)
    for (const [key, session] of kept.tenantSessions ?? []) tenant.sessions.all.set(key, session)
    kept.tenantSessions = tenant.sessions.all
    void printMails(tenant, print)
    tenant.attach(server.httpServer as Server)
    tenant.meetings.attach(server.httpServer as Server)
    server.middlewares.use(async (req, res, next) => {
      if (!(await tenant.handle(req, res))) next()
    })
  },
})
