export { CustomEmailEditor } from './CustomEmailEditor'
export { TemplatePreview } from './TemplatePreview'
