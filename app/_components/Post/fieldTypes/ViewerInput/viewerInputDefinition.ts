/*
 * Says which keys of a viewer_input value are written back, and when its form asks for
 * max_responses.
 */
import { pick } from 'es-toolkit'
import type { FieldDefinition } from '../FieldDefinition'
import type { ViewerInputOptions, ViewerInputValue } from './ViewerInputOptions'

export const viewerInputDefinition: FieldDefinition<ViewerInputValue> = {
  holds: 'record',
  // the rest tells of readers
  toWritten: (value) => pick(value, ['max_responses', 'require_approval']),
  // An empty label counts as none, and nothing is asked then.
  askedPart: ({ max_response_label }: ViewerInputOptions) =>
    max_response_label ? { key: 'max_responses', label: max_response_label } : null,
}
