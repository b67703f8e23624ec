import { mapValues, omit } from 'es-toolkit'
import { lazyPart } from 'kits/loaders/lazyPart'
import { Loader } from 'kits/loaders/loaderIndex'
import type { ComponentType } from 'react'
import type { OptionsSettings } from '~/_components/Post/fieldTypes/FieldInBuilder'
import { fieldsInBuilder } from '~/_components/Post/fieldTypes/fieldsInBuilder'
import { DateOptionsSettings } from './DateOptionsSettings'
import { DefaultOption } from './DefaultOption'
import { DropdownOptionsSettings } from './DropdownOptionsSettings'
import { InputOptionsSettings } from './InputOptionsSettings'
import { MentionOptionsSettings } from './MentionOptionsSettings'
import type { OptionsSettingsProps } from './OptionsSettingsProps'
import { VideoOptionsSettings } from './VideoOptionsSettings'

/** Few forms have such a field, and no other has as many settings. */
const DataSetOptionsSettings = lazyPart(
  () => import('./DataSetOptionsSettings/DataSetOptionsSettings'),
  <Loader size={40} isRelative />,
)

const elements: Record<OptionsSettings, ComponentType<OptionsSettingsProps>> = {
  DataSetOptionsSettings,
  DateOptionsSettings,
  DefaultOption,
  DropdownOptionsSettings,
  InputOptionsSettings,
  MentionOptionsSettings,
  VideoOptionsSettings,
}

/** By the type of the field; null for those without settings. Stored forms have types that the builder doesn't offer. */
export const formFieldOptionSettingsMap: Readonly<Record<string, ComponentType<OptionsSettingsProps> | null>> = {
  ...omit(
    mapValues(fieldsInBuilder, ({ settings }) => settings && elements[settings]),
    ['metadata'], // like any type that isn't named here
  ),
  title: null,
  video_public: VideoOptionsSettings,
  radio: DefaultOption,
  hashtag: DefaultOption,
  relational: DefaultOption,
}
