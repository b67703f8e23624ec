import type { ComponentType } from 'react'
import { AltPostId } from './AltPostId/AltPostId'
import { Checkbox } from './Checkbox/Checkbox'
import { Contact } from './Contact/Contact'
import { DatasetSelect } from './DatasetSelect/DatasetSelect'
import { DateField } from './DateField/DateField'
import { Dropdown } from './Dropdown/Dropdown'
import type { FieldComponentProps } from './FieldComponentProps'

/** The element of each type of field, by `FormFieldType`. Types without one show `DefaultFieldTypePlaceholder`. */
export const fieldTypeComponentMap: Partial<Record<string, ComponentType<FieldComponentProps>>> = {
  // textarea: PostTextarea
  dropdown: Dropdown,
  date: DateField,
  contact: Contact,
  alt_post_id: AltPostId,
  checkbox: Checkbox,
  dataset_select: DatasetSelect,
  // atoms, files: FileAttachmentsField
  // images, video_private: the same with its `fileType`
}
