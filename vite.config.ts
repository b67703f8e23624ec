import { resolve } from 'node:path'
import react from '@vitejs/plugin-react'
import { defineConfig } from 'vitest/config'
import { BaseSequencer, type TestSpecification } from 'vitest/node'
import { preloadParts } from './app/Root/plugin.ts'
import { unsupportedBrowserPage } from './kits/browser-check/plugin.ts'
import { documentFiles } from './kits/documents/plugin.ts'
import { editorComponent } from './kits/editor/engine/plugin.ts'
import { glyphs } from './kits/icons/glyphs/plugin.ts'
import client from './package.json' with { type: 'json' }
import { classicScript } from './scripts/classicScript.ts'
import { screenFiles } from './scripts/screenFiles.ts'
import { sampleTenant } from './tenant/plugin.ts'

/** Where no run came before, the largest files begin first; this one is small, takes long, and would end alone. */
const LONG_FILE = '/elements.test.ts'

/**
 * Unit tests that load modules anew. The old ones still hear of the page's events, and other files would meet them: so these have
 * a page of their own.
 */
const APART = ['{app,kits}/**/*.apart.test.ts']

class LongFileFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const sorted = await super.sort(files)
    const isLong = ({ moduleId }: TestSpecification) => moduleId.endsWith(LONG_FILE)
    return [...sorted.filter(isLong), ...sorted.filter((file) => !isLong(file))]
  }
}

export default defineConfig(({ mode, command }) => ({
  plugins: [
    react(),
    documentFiles(),
    glyphs(),
    editorComponent(),
    screenFiles(),
    preloadParts(),
    unsupportedBrowserPage(),
    classicScript('app/sw/sw.ts', 'sw.js'),
    // For the mail designer, which loads it by its address.
    classicScript('app/_components/EmailEditor/demonstrationTool.ts', 'mail-tool.js'),
    sampleTenant(),
  ],
  resolve: {
    tsconfigPaths: true,
    // The package names only its development build, whose warnings members would load, too.
    alias:
      (command === 'build' && { 'react-router': resolve('node_modules/react-router/dist/production/index.mjs') }) || [],
  },
  // Modes: "production" is for members, "development" for `npm start` and `npm run dev`, "test" for the browser tests. The
  // hosts that the sample tenant plays for the last two are in `.env.development` and `.env.test`.
  define: {
    // The page that shows what no screen uses yet, and calls that are played over the sample tenant.
    __WORKBENCH__: JSON.stringify(mode !== 'production'),
    __CLIENT__: JSON.stringify({ name: client.name, version: client.version }),
  },
  server: {
    cors: false, // the sample tenant answers across origins itself
    watch: { ignored: ['**/dist-*/**'] },
  },
  build: {
    target: 'es2022',
    manifest: true,
    chunkSizeWarningLimit: Number.POSITIVE_INFINITY, // scripts/budgets.mjs holds what members load
  },
  test: {
    sequence: { sequencer: LongFileFirst },
    maxWorkers: '100%', // one core would stand idle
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
          exclude: APART,
          setupFiles: ['tests/setup.ts'],
          testTimeout: 120_000, // on a machine that may be busy
          hookTimeout: 120_000,
          expect: { poll: { timeout: 10_000 } },
        },
      },
      {
        extends: true,
        test: {
          name: 'apart',
          environment: 'jsdom',
          include: APART,
          setupFiles: ['tests/setup.ts'],
          testTimeout: 120_000,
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
          maxWorkers: 5,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
}))
