// Documents against the schema, lint and format, types.
import { packages, run } from './install.mjs'

packages()
run('node', 'scripts/codegen.mjs')
run('node_modules/.bin/biome', 'ci', '--error-on-warnings')
run('node_modules/.bin/tsc', '-p', '.')
