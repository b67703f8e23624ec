import { createReadStream, existsSync, statSync } from 'node:fs'
import { createServer } from 'node:http'
import { extname, join, normalize } from 'node:path'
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
  const tenant = createTenant()
  const server = createServer(async (req, res) => {
    if (await tenant.handle(req, res)) return
    const path = join(clientFolder, normalize(new URL(req.url!, 'http://x').pathname))
    const file = existsSync(path) && statSync(path).isFile() ? path : join(clientFolder, 'index.html')
    res.writeHead(200, { 'content-type': types[extname(file)] ?? 'application/octet-stream' })
    createReadStream(file).pipe(res)
  })
  tenant.attach(server)
  const start = (on: number) => new Promise<void>((done) => server.listen(on, '127.0.0.1', done))
  const stop = () =>
    new Promise<void>((done) => {
      for (const socket of tenant.sockets) socket.terminate()
      server.close(() => done())
      server.closeAllConnections()
    })
  await start(port)
  const address = server.address() as { port: number }
  return {
    tenant,
    url: `http://127.0.0.1:${address.port}`,
    /** Goes away and comes back on the same port, with its data. */
    stop,
    restart: () => start(address.port),
  }
}
