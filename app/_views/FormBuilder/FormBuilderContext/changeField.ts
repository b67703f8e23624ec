import type { BuilderField, FormState } from './FormState'

/** Others and their cards stay as they are; nothing happens where the form has no such field. */
export const changeField =
  (fieldId: BuilderField['id'], update: (field: BuilderField) => Partial<BuilderField>) =>
  ({ fields }: FormState): Partial<FormState> => ({
    fields: fields.map((field) => (field.id === fieldId ? { ...field, ...update(field) } : field)),
  })
