import { browser, run, runTogether } from './install.mjs'

const install = (what) => ['node', '-e', `import('./scripts/install.mjs').then(({ browser, packages }) => ${what})`]
// side by side: each waits for the network most of the time
await runTogether(install('browser()'), install('packages()'), install("packages('tests/peers')"))
browser() // tells the tests where it is
run('node', 'scripts/codegen.mjs') // first: all that follow read its types, and two would write them
await runTogether(
  ['node', 'scripts/check.mjs'],
  ['node', 'scripts/build.mjs'],
  // The browser tests run a build of their own, which also has the workbench page.
  ['node_modules/.bin/vite', 'build', '--mode', 'test', '--outDir', 'dist-test', '--logLevel', 'warn'],
)
run('node_modules/.bin/vitest', 'run', ...process.argv.slice(2))
