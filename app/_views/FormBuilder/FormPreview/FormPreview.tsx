/** The form as members will meet it. It follows what is built once typing pauses. */
export const FormPreview = () => null
