/*
 * Defines a field that holds a list of metadata pairs and brings its own `isFilled` test.
 */
import type { FieldDefinition } from '../FieldDefinition'
import { isFilled, type MetadataPair } from './MetadataPair'

export const metadataDefinition: FieldDefinition<MetadataPair[]> = { holds: 'records', toWritten: null, isFilled }
