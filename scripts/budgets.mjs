// Holds the JavaScript that a screen needs, compressed as it travels, to its budget.
import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'

const budgets = [
  { screen: 'sign-in', kB: 250, modules: ['index.html', 'app/Root/Root.tsx', 'app/_views/LoginView/index.ts'] },
  { screen: 'signed-in home', kB: 450, modules: ['index.html', 'app/Root/Root.tsx', 'app/Root/App.tsx'] },
]

const manifest = JSON.parse(readFileSync('dist/.vite/manifest.json', 'utf8'))

/** The files of a module and of all that it imports at once. */
function filesOf(module, files = new Set()) {
  const chunk = manifest[module]
  if (!chunk) throw new Error(`The build has no chunk for ${module}; name the screen's module in scripts/budgets.mjs.`)
  if (files.has(chunk.file)) return files
  files.add(chunk.file)
  for (const imported of chunk.imports ?? []) filesOf(imported, files)
  return files
}

let exceeded = false
for (const { screen, kB, modules } of budgets) {
  const files = new Set(modules.flatMap((module) => [...filesOf(module)]))
  const bytes = [...files].reduce((sum, file) => sum + gzipSync(readFileSync(`dist/${file}`)).length, 0)
  const size = Math.round(bytes / 1000)
  console.log(`${screen}: ${size} kB of ${kB} kB`)
  if (size > kB) exceeded = true
}
if (exceeded) {
  console.error('A screen is over its budget: load what it does not need at once by import().')
  process.exit(1)
}
