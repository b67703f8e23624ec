// Documents against the schema, lint and format, which views know which, types.
import { packages, run, runTogether } from './install.mjs'

packages()
run('node', 'scripts/codegen.mjs')
await runTogether(
  ['node_modules/.bin/biome', 'ci', '--error-on-warnings'],
  ['node', 'scripts/viewCircles.mjs'],
  ['node_modules/.bin/tsc', '-p', '.'],
)
