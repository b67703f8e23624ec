// The files that a tenant's domain serves, held to their size budgets.
import { packages, run } from './install.mjs'

packages()
run('node', 'scripts/codegen.mjs')
run('node_modules/.bin/vite', 'build', '--logLevel', 'warn')
run('node', 'scripts/hotUpdate.mjs')
run('node', 'scripts/budgets.mjs')
