export { FormList, FormList as default } from './FormList'
