export const FormEditorTitle = () => null
