// Checks every GraphQL document against the schema and writes the types of all of them, unless nothing has changed.
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

const schemaFolder = 'tenant/schema'
const documentFolders = ['app/graphql/gql/src', 'app/graphql/hooks/images/query']
const output = 'app/graphql/gql/generated.ts'
const stamp = `${output}.hash`

/**
 * Reads the matching files of a folder and its subfolders. Sorting keeps the order, and with it
 * the hash, independent of how the file system lists them.
 */
const read = (folder, ending) =>
  readdirSync(folder, { recursive: true })
    .filter((name) => name.endsWith(ending))
    .sort()
    .map((name) => ({ location: join(folder, name), text: readFileSync(join(folder, name), 'utf8') }))

const sdl = read(schemaFolder, '.graphql')
  .map(({ text }) => text)
  .join('\n')
const files = documentFolders.flatMap((folder) => read(folder, '.ts'))
/**
 * Covers this script as well as schema and documents, so a change to the options below also writes
 * the types anew. Locations are hashed too: moving a file counts as a change.
 */
const state = createHash('sha256')
  .update(readFileSync(import.meta.filename))
  .update(JSON.stringify([sdl, files]))
  .digest('hex')

// The GraphQL packages are imported inside this branch, so a run without changes doesn't load
// them.
if (!existsSync(output) || !existsSync(stamp) || readFileSync(stamp, 'utf8') !== state) {
  const { buildSchema, parse, Source, specifiedRules, validate } = await import('graphql')
  const { codegen } = await import('@graphql-codegen/core')
  const operations = await import('@graphql-codegen/typescript-operations')
  const schema = buildSchema(sdl)
  const rows = []
  // What several documents select, by the names of the constants.
  const parts = Object.fromEntries(
    files.flatMap(({ text }) => [...text.matchAll(/const (\w+) = `([^`]*)`/g)].map(([, name, part]) => [name, part])),
  )
  const documents = files.flatMap(({ location, text }) =>
    [...text.matchAll(/gql(?:<'(\w+)'>)?`([^`]*)`/g)].map(({ 1: name, 2: body, index }) => {
      const line = text.slice(0, index).split('\n').length
      // Errors point into the module, so parts take no lines of their own.
      const whole = body.replace(/\$\{(\w+)\}/g, (_, part) => parts[part]?.replace(/\s+/g, ' ') ?? '')
      const document = parse(new Source(whole, location, { line, column: 1 }))
      const [{ kind, operation, name: own }, ...others] = document.definitions
      if (own?.value !== name || others.length)
        throw new Error(`${location}:${line}: one named document for each gql<'${own?.value}'>`)
      // An operation `query` named `Post` gives the row `Post: { data: PostQuery; variables:
      // PostQueryVariables }`. These names must match the generated ones, hence `namingConvention:
      // 'keep'` below.
      const type = kind === 'FragmentDefinition' ? 'Fragment' : operation[0].toUpperCase() + operation.slice(1)
      const variables = type === 'Fragment' ? 'Record<string, never>' : `${name}${type}Variables`
      rows.push(`  ${name}: { data: ${name}${type}; variables: ${variables} }`)
      return { location, document }
    }),
  )
  // Validates all documents as one, so a fragment may be spread in another file than its own. A
  // fragment that nothing spreads is let through.
  const errors = validate(
    schema,
    { kind: 'Document', definitions: documents.flatMap((d) => d.document.definitions) },
    specifiedRules.filter((rule) => rule.name !== 'NoUnusedFragmentsRule'),
  )
  if (errors.length) {
    console.error(errors.join('\n\n'))
    process.exit(1)
  }
  const types = await codegen({
    schema: parse(sdl),
    schemaAst: schema,
    documents,
    config: {
      scalars: { JSON: 'any' },
      useTypeImports: true,
      enumsAsTypes: true,
      nonOptionalTypename: true, // without it the cache ignores optimistic answers
      skipTypeNameForRoot: true,
      namingConvention: 'keep',
      skipDocumentsValidation: true,
    },
    filename: output,
    plugins: [{ operations: {} }],
    pluginMap: { operations },
    skipDocumentsValidation: true,
  })
  writeFileSync(output, `${types}\nexport interface Documents {\n${rows.join('\n')}\n}\n`)
  // Written last: if anything above fails, the old stamp stays and the next run tries again.
  writeFileSync(stamp, state)
}
