import { isPlainObject } from 'es-toolkit'
import { ownValue } from 'kits/react-tools/ownValue'

const isText = (value: unknown) => typeof value === 'string'
const isSimple = (value: unknown) => typeof value !== 'object'
/** What fields of a type hold; those that aren't named hold a simple value. */
const shapes: Partial<Record<string, (value: unknown) => boolean>> = {
  textarea: isText,
  alt_post_id: isText,
  event_datetime: isPlainObject,
  contact: isPlainObject,
  viewer_input: isPlainObject,
  mention: Array.isArray,
  prereq_ids: Array.isArray,
  dataset_select: Array.isArray,
  metadata: Array.isArray,
  atoms: Array.isArray,
  files: Array.isArray,
  images: Array.isArray,
  video_private: Array.isArray,
}

/** The saved value of a field; null of one that has got the name, and not the type, of a field that left the form. */
export function readSaved(type: string | null | undefined, value: unknown) {
  const isOfType = ownValue(shapes, type) ?? isSimple
  return value !== undefined && isOfType(value) ? value : null
}
