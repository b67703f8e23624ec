import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { once } from 'es-toolkit'
import { buildSchema, type GraphQLObjectType, type GraphQLSchema } from 'graphql'
import { renameTypes } from './renameTypes.ts'
import { memberFields, type Reader } from './resolvers/members/seenMember.ts'

const folder = join(import.meta.dirname, '../schema')

/** Members stand in answers of all kinds, and in none with more than the reader may know. */
function guardMembers(schema: GraphQLSchema) {
  for (const type of ['User', 'PostRecipient']) {
    const fields = (schema.getType(type) as GraphQLObjectType).getFields()
    for (const [name, read] of Object.entries(memberFields))
      if (fields[name]) fields[name].resolve = (member, _, reader: Reader) => read(member, reader)
  }
  return schema
}

/** The contract of client and server, one file for each domain. */
export const makeSchema = () =>
  guardMembers(
    buildSchema(
      readdirSync(folder)
        .map((name) => readFileSync(join(folder, name), 'utf8'))
        .join('\n'),
    ),
  )

/**
 * Hands out one schema to all tenants. With `RENAME_TYPES` in the environment its types have other names than here, but for
 * those that all servers share.
 */
export function shareSchema(adapt = (schema: GraphQLSchema) => schema) {
  const own = once(() => adapt(makeSchema()))
  const renamed = once(() => renameTypes(adapt(makeSchema())))
  return () => (process.env.RENAME_TYPES ? renamed() : own())
}
export const schemaNow = shareSchema()
