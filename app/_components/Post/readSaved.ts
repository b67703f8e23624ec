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

/**
 * Whether a field of the type can have been given the value by its member. A post that gets another form keeps what was
 * entered, and that form may have a field of another type under the same name.
 */
export function canHold(type: string | null | undefined, value: unknown) {
  const holds = definitionOf(type)?.holds
  return !holds || value == null || shapes[holds](value) || (holds === 'names' && isText(value))
}

/** The saved value of a field; null of one that has got the name, and not the type, of a field that left the form. */
export function readSaved(type: string | null | undefined, value: unknown) {
  const isOfType = shapes[definitionOf(type)?.holds ?? 'value']
  return value !== undefined && isOfType(value) ? value : null
}
