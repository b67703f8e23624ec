import { isPlainObject } from 'es-toolkit'
import type { TypeSettings } from './TypeSettingsForm'

/** A JSON object, as settings and credentials are; nothing for any other text. */
export function parseSettings(text: string): TypeSettings | undefined {
  try {
    const value = JSON.parse(text.trim())
    return isPlainObject(value) ? value : undefined
  } catch {
    return undefined
  }
}
