// Measures what no test could hold steady from machine to machine. Run it on a quiet one.
import { createServer } from 'vite'
import { browser, run } from './install.mjs'

browser()
run('node_modules/.bin/vite', 'build', '--mode', 'test', '--outDir', 'dist-test', '--logLevel', 'warn')
const vite = await createServer({
  configFile: false,
  appType: 'custom',
  logLevel: 'error',
  resolve: { tsconfigPaths: true },
  server: { middlewareMode: true, hmr: false, ws: false },
  optimizeDeps: { noDiscovery: true },
})
const { bench } = await vite.ssrLoadModule('/tests/bench/bench.ts')
await bench(process.argv[2])
await vite.close()
process.exit()
