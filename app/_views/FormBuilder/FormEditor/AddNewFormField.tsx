export const AddNewFormField = () => null
