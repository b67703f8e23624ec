import { browser, packages, run } from './install.mjs'

browser()
run('node', 'scripts/check.mjs')
run('node', 'scripts/build.mjs')
packages('tests/peers')
// The browser tests run a build of their own, which also has the workbench page.
run('node_modules/.bin/vite', 'build', '--mode', 'test', '--outDir', 'dist-test', '--logLevel', 'warn')
run('node_modules/.bin/vitest', 'run', ...process.argv.slice(2))
