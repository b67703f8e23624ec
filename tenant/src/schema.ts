import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { buildSchema } from 'graphql'

const folder = join(import.meta.dirname, '../schema')

/** The contract of client and server, one file for each domain. */
export const makeSchema = () =>
  buildSchema(
    readdirSync(folder)
      .map((name) => readFileSync(join(folder, name), 'utf8'))
      .join('\n'),
  )
export const schema = makeSchema()
