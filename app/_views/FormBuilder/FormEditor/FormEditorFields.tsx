export const FormEditorFields = () => null
