import { mapValues } from 'es-toolkit'
import { ownValue } from 'kits/react-tools/ownValue'
import type { FieldComponentProps } from './FieldComponentProps'
import { fieldsInBuilder } from './fieldsInBuilder'
import { fieldTypeComponentMap } from './fieldTypeComponentMap'

/** What the form builder shows of each type of field, as if a post with it were read. */
export const postPreviewFieldTypeMap: typeof fieldTypeComponentMap = mapValues(fieldTypeComponentMap, (Field, type) => {
  const sample = ownValue(fieldsInBuilder, type)?.sample
  return Field && sample ? (props: FieldComponentProps) => <Field {...props} {...sample} /> : Field
})
