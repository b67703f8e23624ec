export {
  FormBuilderContextProvider,
  useFormBuilderContext,
  useFormState,
  useShownForm,
} from './FormBuilderContext'
export { type BuilderField, FieldLabelType, type FieldOptions, type FormState, toBuilderField } from './FormState'
export { useDefaultFormFieldSearchRule } from './useDefaultFormFieldSearchRule'
