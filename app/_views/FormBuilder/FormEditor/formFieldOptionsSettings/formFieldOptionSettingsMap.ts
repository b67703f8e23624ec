import type { ComponentType } from 'react'
import { DataSetOptionsSettings } from './DataSetOptionsSettings/DataSetOptionsSettings'
import { DateOptionsSettings } from './DateOptionsSettings'
import { DefaultOption } from './DefaultOption'
import { DropdownOptionsSettings } from './DropdownOptionsSettings'
import { InputOptionsSettings } from './InputOptionsSettings'
import { MentionOptionsSettings } from './MentionOptionsSettings'
import type { OptionsSettingsProps } from './OptionsSettingsProps'
import { VideoOptionsSettings } from './VideoOptionsSettings'

/** By the type of the field; null for those without settings. Stored forms have types that the builder doesn't offer. */
export const formFieldOptionSettingsMap: Readonly<Record<string, ComponentType<OptionsSettingsProps> | null>> = {
  dropdown: DropdownOptionsSettings,
  title: null,
  input: InputOptionsSettings,
  input_double: InputOptionsSettings,
  input_long: InputOptionsSettings,
  dataset_select: DataSetOptionsSettings,
  video_private: VideoOptionsSettings,
  video_public: VideoOptionsSettings,
  textarea: null,
  radio: DefaultOption,
  checkbox: DefaultOption,
  label: DefaultOption,
  images: DefaultOption,
  date: DateOptionsSettings,
  mention: MentionOptionsSettings,
  hashtag: DefaultOption,
  files: DefaultOption,
  atoms: DefaultOption,
  relational: DefaultOption,
  contact: DefaultOption,
  viewer_input: DefaultOption,
  event_datetime: DefaultOption,
  alt_post_id: DefaultOption,
  prereq_ids: DefaultOption,
}
