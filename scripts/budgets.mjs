// Holds the JavaScript that a screen needs, compressed as it travels, to its budget.
import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'

const start = ['index.html', 'app/Root/Root.tsx']
const signIn = ['index.ts', 'forms/LoginForm/index.ts'].map((name) => `app/_views/LoginView/${name}`)
const frame = ['SidebarNavigator.tsx', 'HeaderNav/index.ts', 'Sidebar/index.ts'].map((name) => `app/navigation/${name}`)
const home = 'app/_views/HomeView/index.ts'
const budgets = [
  { screen: 'sign-in', kB: 250, modules: [...start, ...signIn] },
  { screen: 'signed-in home', kB: 450, modules: [...start, 'app/Root/App.tsx', ...frame, home] },
]
/** What any other screen may add to the signed-in home. */
const kBOfScreen = 150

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

const filesOfAll = (modules) => new Set(modules.flatMap((module) => [...filesOf(module)]))
const sizeOf = (files) =>
  Math.round([...files].reduce((sum, file) => sum + gzipSync(readFileSync(`dist/${file}`)).length, 0) / 1000)

let exceeded = false
function hold(screen, size, kB) {
  console.log(`${screen}: ${size} kB of ${kB} kB`)
  if (size > kB) exceeded = true
}
for (const { screen, kB, modules } of budgets) hold(screen, sizeOf(filesOfAll(modules)), kB)

const filesOfHome = filesOfAll(budgets[1].modules)
// The frame loads each of them when it is first shown.
const added = manifest['app/navigation/SidebarNavigator.tsx'].dynamicImports
  .map((module) => ({ module, size: sizeOf([...filesOf(module)].filter((file) => !filesOfHome.has(file))) }))
  .sort((a, b) => b.size - a.size)
hold(`largest other screen (${added[0].module})`, added[0].size, kBOfScreen)
if (exceeded) {
  console.error('A screen is over its budget: load what it does not need at once by import().')
  process.exit(1)
}
