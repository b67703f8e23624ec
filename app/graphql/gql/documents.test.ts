import { type DocumentNode, getOperationAST, validate } from 'graphql'
import { renameTypes } from 'tenant/src/renameTypes'
import { makeSchema } from 'tenant/src/schema'
import { expect, test } from 'vitest'

const modules = import.meta.glob<object>(['./src/**/*.ts', '!**/*.test.ts'], { eager: true })
const isSent = (part: unknown): part is DocumentNode =>
  Object(part).kind === 'Document' && !!getOperationAST(part as DocumentNode, undefined)

test('every server takes what the client sends, whatever its types are called', () => {
  const schema = renameTypes(makeSchema())
  const documents = new Set(Object.values(modules).flatMap((module) => Object.values(module).filter(isSent)))
  expect([...documents].flatMap((document) => validate(schema, document).map(String))).toEqual([])
  expect(documents.size).toBeGreaterThan(300)
})
