// Documents against the schema, lint and format, which views know which, types.
import { packages, run } from './install.mjs'

packages()
run('node', 'scripts/codegen.mjs')
run('node_modules/.bin/biome', 'ci', '--error-on-warnings')
run('node', 'scripts/viewCircles.mjs')
run('node_modules/.bin/tsc', '-p', '.')
