export { FieldSecurity as FormFieldSecurity } from './schemaEnumerations'

/** What the fields of a form are, as forms and posts store it. Other types have no element here. */
export const FormFieldType = {
  /** Stands for the post's title in the form builder only: the title is no entry of the post's form. */
  title: 'title',
  input: 'input',
  inputLong: 'input_long',
  inputDouble: 'input_double',
  textarea: 'textarea',
  dropdown: 'dropdown',
  eventDatetime: 'event_datetime',
  date: 'date',
  viewerInput: 'viewer_input',
  label: 'label',
  mention: 'mention',
  contact: 'contact',
  altPostId: 'alt_post_id',
  atoms: 'atoms',
  files: 'files',
  images: 'images',
  videoPrivate: 'video_private',
  prerequisites: 'prereq_ids',
  checkbox: 'checkbox',
  datasetSelect: 'dataset_select',
  metadata: 'metadata',
} as const
export type FormFieldType = (typeof FormFieldType)[keyof typeof FormFieldType]
/** Those of a form's fields. Adding one: see the README of `_components/Post`. */
export type StoredFieldType = Exclude<FormFieldType, 'title'>
