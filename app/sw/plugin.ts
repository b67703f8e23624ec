import { build, type Plugin } from 'vite'

/** Adds the service worker to the client's files as `sw.js`: one classic script that shares no chunk with the page. */
export const serviceWorker = (): Plugin => ({
  name: 'service-worker',
  apply: 'build',
  async generateBundle() {
    const result = await build({
      configFile: false,
      logLevel: 'warn',
      build: {
        write: false,
        target: 'es2022',
        rollupOptions: { input: 'app/sw/sw.ts', output: { format: 'iife' } },
      },
    })
    const [bundle] = [result].flat()
    if (!bundle || !('output' in bundle)) throw new Error('The service worker was not built.')
    this.emitFile({ type: 'asset', fileName: 'sw.js', source: bundle.output[0].code })
  },
})
