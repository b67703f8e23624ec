import { build, type Plugin } from 'vite'

/** Adds a file to those of the client: one classic script that shares no chunk with the page. */
export const classicScript = (input: string, fileName: string): Plugin => ({
  name: `classic-script:${fileName}`,
  apply: 'build',
  async generateBundle() {
    const result = await build({
      configFile: false,
      logLevel: 'warn',
      build: {
        write: false,
        target: 'es2022',
        rollupOptions: { input, output: { format: 'iife' } },
      },
    })
    const [bundle] = [result].flat()
    if (!bundle || !('output' in bundle)) throw new Error(`${fileName} was not built.`)
    this.emitFile({ type: 'asset', fileName, source: bundle.output[0].code })
  },
})
