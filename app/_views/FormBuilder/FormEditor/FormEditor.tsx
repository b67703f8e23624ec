import { AddNewFormField } from './AddNewFormField'
import { FormEditorFields } from './FormEditorFields'
import { FormEditorInfo } from './FormEditorInfo'
import { FormEditorTitle } from './FormEditorTitle'

/** Everything of a form that can be changed: what holds for all of it, then its fields. */
export const FormEditor = () => (
  <>
    <FormEditorInfo />
    <FormEditorTitle />
    <FormEditorFields />
    <AddNewFormField />
  </>
)
