/*
 * Puts the bare text field into the shared input wrapper.
 */
import { InputField } from './InputField'
import { withInputWrapper } from './withInputWrapper'

export const Input = withInputWrapper(InputField)
