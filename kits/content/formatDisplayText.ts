import { decodeReferences } from './decodeReferences'

/** The text of a raw value, such as a stored choice, that serves as a label. */
export const formatDisplayText = (value: unknown) => decodeReferences(String(value ?? '')).trim()
