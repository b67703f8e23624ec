export const FormEditorInfo = () => null
