export { FindAppForm, FindAppForm as default } from './FindAppForm'
