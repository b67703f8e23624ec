import { pick } from 'es-toolkit'
import type { FieldDefinition } from '../FieldDefinition'
import type { ViewerInputValue } from './ViewerInputOptions'

export const viewerInputDefinition: FieldDefinition<ViewerInputValue> = {
  holds: 'record',
  // the rest tells of readers
  toWritten: (value) => pick(value, ['max_responses', 'require_approval']),
}
