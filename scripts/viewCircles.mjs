// Fails when views know each other in a circle, be it by a part that is loaded later.
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

const folder = 'app/_views'
const files = readdirSync(folder, { recursive: true }).filter((file) => /(?<!\.test)\.tsx?$/.test(file))
const viewOf = (path) => /^app\/_views\/(\w+)/.exec(path)?.[1]

/** For each view the others that it knows, each with an import that says so. */
const known = {}
for (const file of files.map((file) => join(folder, file))) {
  const view = viewOf(file)
  known[view] ??= {}
  for (const [, name] of readFileSync(file, 'utf8').matchAll(/(?:from |import |import\()'([~.][^']*)'/g)) {
    const other = viewOf(name.startsWith('~') ? name.replace('~', 'app') : join(dirname(file), name))
    if (other && other !== view) known[view][other] ??= `${file} imports ${name}`
  }
}

/** The imports of the first circle that is found from here on; `way` has those that lead here. */
function findCircle(view, way = {}) {
  if (view in way) return Object.values(way).slice(Object.keys(way).indexOf(view))
  for (const [other, reason] of Object.entries(known[view] ?? {})) {
    const circle = findCircle(other, { ...way, [view]: reason })
    if (circle) return circle
  }
}

for (const view of Object.keys(known)) {
  const circle = findCircle(view)
  if (!circle) continue
  console.error(`Views know each other in a circle. Move what they share to app/_components:\n  ${circle.join('\n  ')}`)
  process.exit(1)
}
