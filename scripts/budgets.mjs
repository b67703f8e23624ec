// Holds the JavaScript that a screen needs, compressed as it travels, to its budget.
import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'

const manifest = JSON.parse(readFileSync('dist/.vite/manifest.json', 'utf8'))
/** The files that `screenFiles` puts together. */
const [start, home] = ['start', 'home'].map((name) =>
  Object.keys(manifest).find((module) => manifest[module].name === name),
)
const signIn = ['index.ts', 'forms/LoginForm/index.ts'].map((name) => `app/_views/LoginView/${name}`)
const budgets = [
  { screen: 'sign-in', kB: 250, modules: ['index.html', start, ...signIn] },
  { screen: 'signed-in home', kB: 450, modules: ['index.html', start, home] },
]
/** What any other screen may add to the signed-in home. */
const kBOfScreen = 150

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
const frame = ['screens', 'RightDrawerContents'].map((name) => readFileSync(`app/navigation/${name}.tsx`, 'utf8'))
const screens = [...frame.join('').matchAll(/import\('~\/(.+?)'\)/g)].map(([, path]) => path)
const added = Object.keys(manifest)
  .filter((module) => screens.some((path) => module.replace(/(\/index)?\.tsx?$/, '') === `app/${path}`))
  .map((module) => ({ module, size: sizeOf([...filesOf(module)].filter((file) => !filesOfHome.has(file))) }))
  .sort((a, b) => b.size - a.size)
hold(`largest other screen (${added[0].module})`, added[0].size, kBOfScreen)
if (exceeded) {
  console.error('A screen is over its budget: load what it does not need at once by import().')
  process.exit(1)
}
