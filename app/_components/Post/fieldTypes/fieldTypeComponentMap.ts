/*
 * Gives each stored type the component that draws it. The inner table must name all stored types
 * to compile; the exported one is typed for any string, so whoever looks a type up has to reckon
 * with undefined. In between, mapValues passes each component through withFieldName once, when the
 * module loads, so the wrapped components stay the same between renders.
 */
import { mapValues } from 'es-toolkit'
import { withFieldName } from 'kits/form-controls/FieldName'
import type { ComponentType } from 'react'
import type { StoredFieldType } from '~/types/FormFieldType'
import { AltPostId } from './AltPostId/AltPostId'
import { Checkbox } from './Checkbox/Checkbox'
import { Contact } from './Contact/Contact'
import { DatasetSelect } from './DatasetSelect/DatasetSelect'
import { DateField } from './DateField/DateField'
import { Dropdown } from './Dropdown/Dropdown'
import { EventDatetime } from './EventDatetime/EventDatetime'
import type { FieldComponentProps } from './FieldComponentProps'
import { FileAttachmentsField, ImagesField, VideosField } from './FileAttachments/FileAttachmentsField'
import { InputFormField } from './InputFormField/InputFormField'
import { LabelField } from './LabelField/LabelField'
import { Mention } from './Mention/Mention'
import { Metadata } from './Metadata/Metadata'
import { PostTextarea } from './PostTextarea/PostTextarea'
import { Prerequisites } from './Prerequisites/Prerequisites'
import { ViewerInput } from './ViewerInput/ViewerInput'

/**
 * Put a bare component here, as the wrapping is done below for all. Images and videos have
 * elements of their own although they share their definition with files, while the three input
 * types share InputFormField and have to tell themselves apart by their props.
 */
const elements: Record<StoredFieldType, ComponentType<FieldComponentProps>> = {
  input: InputFormField,
  input_long: InputFormField,
  input_double: InputFormField,
  textarea: PostTextarea,
  dropdown: Dropdown,
  event_datetime: EventDatetime,
  date: DateField,
  label: LabelField,
  mention: Mention,
  contact: Contact,
  alt_post_id: AltPostId,
  prereq_ids: Prerequisites,
  checkbox: Checkbox,
  dataset_select: DatasetSelect,
  metadata: Metadata,
  atoms: FileAttachmentsField,
  files: FileAttachmentsField,
  images: ImagesField,
  video_private: VideosField,
  viewer_input: ViewerInput,
}

/** The element of each type of field, by `FormFieldType`. Types without one show `DefaultFieldTypePlaceholder`. */
export const fieldTypeComponentMap: Partial<Record<string, ComponentType<FieldComponentProps>>> = mapValues(
  elements,
  withFieldName,
)
