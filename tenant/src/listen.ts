import { once } from 'node:events'
import { createReadStream, existsSync, statSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname, join } from 'node:path'
import { createTenant } from './tenant.ts'

const types: Record<string, string> = {
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.html': 'text/html',
  '.svg': 'image/svg+xml',
  '.json': 'application/json',
  '.woff2': 'font/woff2',
}

/** A tenant on a port of its own that also serves the built client. */
export async function listen(clientFolder: string, port = 0) {
  const server = createServer()
  const start = (on: number) => once(server.listen(on, 'localhost'), 'listening')
  await start(port)
  const address = server.address() as AddressInfo
  const url = `http://localhost:${address.port}`
  const tenant = createTenant(url)
  tenant.attach(server)
  tenant.meetings.attach(server)

  server.on('request', async (req, res) => {
    if (await tenant.handle(req, res)) return
    // Resolved as an address first, so that no ".." leads out of the folder.
    const path = join(clientFolder, new URL(url + req.url).pathname)
    const isFile = existsSync(path) && statSync(path).isFile()
    if (!isFile && path.includes('/assets/')) return res.writeHead(404).end()
    const file = isFile ? path : join(clientFolder, 'index.html')
    res.writeHead(200, {
      'content-type': types[extname(file)] ?? 'application/octet-stream',
      // Their names change with their content.
      ...(path.includes('/assets/') && { 'cache-control': 'max-age=31536000, immutable' }),
    })
    createReadStream(file).pipe(res)
  })

  return {
    tenant,
    url,
    /** Goes away, websockets included. */
    stop: () =>
      new Promise<void>((done) => {
        server.close(() => done())
        tenant.dropSockets()
        tenant.meetings.stop()
        server.closeAllConnections()
      }),
    /** Comes back on the same port, with its data. */
    restart: () => start(address.port),
  }
}
