import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { createData } from './data'
import { germanPhrases } from './phrases'

/** All records of some data, by their place in it. */
function recordsOf(value: unknown, place = 'data', found = new Map<unknown, string>()) {
  if (!value || typeof value !== 'object' || found.has(value)) return found
  found.set(value, place)
  for (const [key, part] of Object.entries(value)) recordsOf(part, `${place}.${key}`, found)
  return found
}

test('what one tenant changes is no other’s', () => {
  const [one, other] = [createData('http://one.example'), createData('http://other.example')].map((data) =>
    recordsOf(data),
  )
  expect([...one!].flatMap(([record, place]) => (other!.has(record) ? place : []))).toEqual([])
})

const naming =
  /<Translate\s+id="([^"]+)"|\b(?:(?:useTranslate\(|label: )\{\s*id: |translate\(|PhraseError\(\s*)'([^']+)'/g

test('there are words for each phrase that the client names, in German too', () => {
  const known = germanPhrases()
  const missing = ['app', 'kits'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => /\.tsx?$/.test(file) && !/\.test\./.test(file))
      .flatMap((file) => [...readFileSync(`${folder}/${file}`, 'utf8').matchAll(naming)])
      .map(([, inElement, inCall]) => inElement ?? inCall!)
      .filter((id) => !(id in known)),
  )
  expect(missing).toEqual([])
})
