import type { ReactNode } from 'react'
import { Translate } from '~/_translate/Translate'
import type { FormFieldType } from '~/types/FormFieldType'

/** How administrators call the types of fields that they can add, in the order in which these are offered. */
export const FieldTypeToLabel: Record<Exclude<FormFieldType, 'title'>, ReactNode> = {
  input: <Translate id="input" />,
  input_long: <Translate id="integer" />,
  input_double: <Translate id="decimal" />,
  textarea: <Translate id="rich_text_area" />,
  dropdown: <Translate id="dropdown" />,
  event_datetime: <Translate id="event_datetime_field" />,
  date: <Translate id="date" />,
  viewer_input: <Translate id="special_viewer_input" />,
  label: <Translate id="label" />,
  mention: <Translate id="mention" />,
  contact: <Translate id="contact" />,
  alt_post_id: <Translate id="alt_post_id" />,
  atoms: <Translate id="attachments" />,
  files: <Translate id="files" />,
  images: <Translate id="images" />,
  video_private: <Translate id="video_private" />,
  prereq_ids: <Translate id="prereq_ids" />,
  checkbox: <Translate id="checkbox" />,
  dataset_select: <Translate id="multi_field_autoselect" />,
  metadata: <Translate id="metadata" />,
}
