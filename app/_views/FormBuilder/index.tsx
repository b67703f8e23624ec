export { FormBuilder, FormBuilder as default } from './FormBuilder'
