/*
 * Finds the component that edits the options of a field by the type of that field. The types in
 * `fieldsInBuilder` name their component, `elements` turns the name into the component itself, and
 * the entries after the spread add to the result or override it. A lookup of `metadata` gives
 * undefined rather than null, since it is taken out.
 */
import { mapValues, omit } from 'es-toolkit'
import type { ComponentType } from 'react'
import type { OptionsSettings } from '~/_components/Post/fieldTypes/FieldInBuilder'
import { fieldsInBuilder } from '~/_components/Post/fieldTypes/fieldsInBuilder'
import { DataSetOptionsSettings } from './DataSetOptionsSettings/DataSetOptionsSettings'
import { DateOptionsSettings } from './DateOptionsSettings'
import { DefaultOption } from './DefaultOption'
import { DropdownOptionsSettings } from './DropdownOptionsSettings'
import { InputOptionsSettings } from './InputOptionsSettings'
import { MentionOptionsSettings } from './MentionOptionsSettings'
import type { OptionsSettingsProps } from './OptionsSettingsProps'
import { VideoOptionsSettings } from './VideoOptionsSettings'

/**
 * The keys are the names that `settings` holds. Since the record is typed by `OptionsSettings`, a
 * name added there without a component here fails to compile.
 */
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
