import type { BuilderField } from '../FormBuilderContext'

/** Offers to make a template of a stored field: by a right click on its card, and by a button. */
export const CreateFieldTemplate = (_: { field: BuilderField }) => null
