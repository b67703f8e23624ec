import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { buildSchema, type GraphQLObjectType, type GraphQLSchema } from 'graphql'
import { memberFields, type Reader } from './resolvers/members/seenMember.ts'

const folder = join(import.meta.dirname, '../schema')

/** Members stand in answers of all kinds, and in none with more than the reader may know. */
function guardMembers(schema: GraphQLSchema) {
  for (const type of ['User', 'RoomMember', 'PostRecipient']) {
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
export const schema = makeSchema()
