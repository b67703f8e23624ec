import type { Server } from 'node:http'
import react from '@vitejs/plugin-react'
import type { Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { preloadRoot } from './app/Root/plugin.ts'
import { unsupportedBrowserPage } from './kits/browser-check/plugin.ts'
import { editorComponent } from './kits/editor/engine/plugin.ts'
import { glyphs } from './kits/icons/glyphs/plugin.ts'
import client from './package.json' with { type: 'json' }
import { classicScript } from './scripts/classicScript.ts'
import { screenFiles } from './scripts/screenFiles.ts'
import { createTenant, type Tenant } from './tenant/src/tenant.ts'

/** What members would find in their letter boxes. */
async function printMails({ events }: Tenant, print: (text: string) => void) {
  for await (const { mail } of events.subscribe('mail')({})) print(`Mail: ${JSON.stringify(mail)}`)
}

/** In development one process serves the client and the sample tenant on one port. */
const sampleTenant = (): Plugin => ({
  name: 'sample-tenant',
  configureServer(server) {
    if (!server.httpServer) return // Vitest's own server
    const printUrls = server.printUrls
    server.printUrls = () => {
      printUrls()
      const [url] = server.resolvedUrls?.local ?? []
      server.config.logger.info(`  ➜  Sign in as "ada" with the password "ada"; try the elements at ${url}workbench`)
    }
    const tenant = createTenant(`http://localhost:${server.config.server.port}`)
    void printMails(tenant, (text) => server.config.logger.info(text))
    tenant.attach(server.httpServer as Server)
    tenant.meetings.attach(server.httpServer as Server)
    server.middlewares.use(async (req, res, next) => {
      if (!(await tenant.handle(req, res))) next()
    })
  },
})

export default defineConfig(({ mode }) => ({
  plugins: [
    react(),
    glyphs(),
    editorComponent(),
    screenFiles(),
    preloadRoot(),
    unsupportedBrowserPage(),
    classicScript('app/sw/sw.ts', 'sw.js'),
    // For the mail designer, which loads it by its address.
    classicScript('app/_components/EmailEditor/demonstrationTool.ts', 'mail-tool.js'),
    sampleTenant(),
  ],
  resolve: { tsconfigPaths: true },
  // The workbench page shows what no screen uses yet, to development and to the browser tests. These also play calls over
  // the sample tenant.
  define: {
    __WORKBENCH__: JSON.stringify(mode !== 'production'),
    __CLIENT__: JSON.stringify({ name: client.name, version: client.version }),
    // The sample tenant plays these hosts too.
    ...(mode !== 'production' && {
      'import.meta.env.VITE_MAIL_DESIGNER_URL': JSON.stringify('/mail-designer/embed.js'),
      'import.meta.env.VITE_VIDEO_CALL_SIGNING_URL': JSON.stringify('/video_calls/signature.json'),
    }),
    ...(mode === 'development' && {
      'import.meta.env.VITE_LOGIN_PLUGIN_URL': JSON.stringify('/sign-in-plugin'),
      'import.meta.env.VITE_CONTENT_HOST': JSON.stringify(''),
    }),
  },
  server: {
    cors: false, // the sample tenant answers across origins itself
    watch: { ignored: ['**/dist-test/**'] },
  },
  build: {
    target: 'es2022',
    manifest: true,
    chunkSizeWarningLimit: Number.POSITIVE_INFINITY, // scripts/budgets.mjs holds what members load
  },
  test: {
    reporters: [
      'default',
      {
        onTestRunEnd(modules) {
          // a closing line that any CI can read
          const states = modules.flatMap((module) => [...module.children.allTests()].map((test) => test.result().state))
          const count = (state: string) => states.filter((each) => each === state).length
          console.log(`${count('passed')} passed, ${count('failed')} failed, ${count('skipped')} skipped`)
        },
      },
    ],
    alias: [{ find: /^graphql$/, replacement: 'graphql/index.js' }], // the same copy that Node's own imports get
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          environment: 'jsdom',
          isolate: false,
          include: ['{app,kits,tenant}/**/*.test.{ts,tsx}'],
          setupFiles: ['tests/setup.ts'],
          testTimeout: 15_000,
        },
      },
      {
        extends: true,
        test: {
          name: 'peers',
          environment: 'jsdom',
          include: ['tests/peers/*.test.ts'],
          setupFiles: ['tests/setup.ts'],
          testTimeout: 30_000,
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          environment: 'node',
          isolate: false, // all files of a worker share their modules and one browser
          include: ['tests/browser/**/*.test.ts'],
          testTimeout: 120_000, // a whole flow each, on a machine that may be busy
          expect: { poll: { timeout: 10_000 } },
          // Each has a browser of several processes beside it; with more of them every page gets slower.
          maxWorkers: 4,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
}))
