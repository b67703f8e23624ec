export { PostTextarea } from './PostTextarea'
export { TextareaAddEditMode } from './TextareaAddEditMode'
export { TextareaViewMode } from './TextareaViewMode'
