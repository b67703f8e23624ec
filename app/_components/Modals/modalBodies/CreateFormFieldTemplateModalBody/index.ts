export {
  CreateFormFieldTemplateModalBody,
  CreateFormFieldTemplateModalBody as default,
} from './CreateFormFieldTemplateModalBody'
