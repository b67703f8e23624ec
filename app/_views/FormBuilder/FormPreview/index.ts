export { FormPreview, FormPreview as default } from './FormPreview'
