import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { clientPhrases } from './clientPhrases'
import { germanPhrases } from './phrases'

/** What makes sure that an ordinary word is a phrase's id, too. */
const place = String.raw`<Translate\s+id=|\b(?:(?:useTranslate\(|label: |name: )\{\s*id: |(?:translate|useText|PhraseError)\(\s*)`
const id = String.raw`["'](?<id>[a-z]\w*)["']`
/** In an element, an object, a call, a pair or a table. */
const text = String.raw`(?:\s+defaultText=\{?|,\s*(?:\{?\s*(?:defaultText|_):\s*)?|: )(?<quote>["'\`])(?<text>.+?)\k<quote>`
const named = new RegExp(String.raw`(?<place>${place})?(?<isId>\b\w*[iI]d[:=] ?)?${id}(?:${text})?`, 'g')

/** Shown where there are no settings, and so no phrases. */
const BEFORE_SETTINGS = 'settings-theme/InvalidMainDomainScreen.tsx'

/** Every phrase that the client names, with the text that stands right behind the id, if one does. */
const uses = ['app', 'kits'].flatMap((folder) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\./.test(file) && file !== BEFORE_SETTINGS)
    .flatMap((file) => {
      const source = readFileSync(`${folder}/${file}`, 'utf8').replace(/\b(\w+_\w+): (?=')/g, "'$1': ")
      return [...source.matchAll(named)].flatMap(({ groups }) => {
        const { id, text, place, isId } = groups as { id: string } & Partial<Record<'text' | 'place' | 'isId', string>>
        const isPhrase = place || (id.includes('_') && (isId || id in clientPhrases))
        return isPhrase ? { file: `${folder}/${file}`, id, text } : []
      })
    }),
)

test('there are words for each phrase that the client names, in German too', () => {
  const known = germanPhrases()
  const missing = uses.filter(({ id }) => !(id in known))
  expect(missing, 'new ones belong into clientPhrases.ts').toEqual([])
})

/** Here the sample tenant has words of its own. */
const reworded = [
  'editor_placeholder',
  'form_field_input_name',
  'or_sign_in_again',
  'request_failed',
  'sync_auth_server_missing',
  'type_your_message',
]

test('what only this client knows reads the same where a server lacks it', () => {
  const own = uses.filter(({ id }) => id in clientPhrases)
  const faults = own.filter(({ id, text }) => {
    const [start] = text?.split('${') ?? [] // values may stand in it
    return start === undefined || !(clientPhrases[id]![0].startsWith(start) || reworded.includes(id))
  })
  expect(faults, 'give each a `defaultText`, right behind its id, as in clientPhrases.ts').toEqual([])
  const used = new Set(own.map(({ id }) => id))
  const unused = Object.keys(clientPhrases).filter((id) => !used.has(id))
  expect(unused, 'nobody names them, at least not by the whole id').toEqual([])
})
