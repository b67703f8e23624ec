import { isPlainObject } from 'es-toolkit'
import type { Held } from './fieldTypes/FieldDefinition'
import { definitionOf } from './fieldTypes/fieldDefinitions'

const isText = (value: unknown) => typeof value === 'string'
const shapes: Record<Held, (value: unknown) => boolean> = {
  value: (value) => typeof value !== 'object',
  text: isText,
  richText: isText,
  record: isPlainObject,
  records: Array.isArray,
  files: Array.isArray,
  names: Array.isArray,
}

/** The saved value of a field; null of one that has got the name, and not the type, of a field that left the form. */
export function readSaved(type: string | null | undefined, value: unknown) {
  const isOfType = shapes[definitionOf(type)?.holds ?? 'value']
  return value !== undefined && isOfType(value) ? value : null
}
