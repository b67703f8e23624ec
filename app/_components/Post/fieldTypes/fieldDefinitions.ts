/*
 * Finds the definition of a field by its stored type. The table is typed as a Record over
 * StoredFieldType, so a new type doesn't compile until it has an entry here. Callers go through
 * definitionOf, which takes any string or nothing at all and may return undefined; choicesOf in
 * canChoose reads that as a field that can be filled.
 */
import { ownValue } from 'kits/react-tools/ownValue'
import type { StoredFieldType } from '~/types/FormFieldType'
import { altPostIdDefinition } from './AltPostId/altPostIdDefinition'
import { checkboxDefinition } from './Checkbox/checkboxDefinition'
import { contactDefinition } from './Contact/contactDefinition'
import { datasetSelectDefinition } from './DatasetSelect/datasetSelectDefinition'
import { dateDefinition } from './DateField/dateDefinition'
import { dropdownDefinition } from './Dropdown/dropdownDefinition'
import { eventDatetimeDefinition } from './EventDatetime/eventDatetimeDefinition'
import type { FieldDefinition } from './FieldDefinition'
import { filesDefinition } from './FileAttachments/filesDefinition'
import { inputDefinition } from './InputFormField/inputDefinition'
import { labelDefinition } from './LabelField/labelDefinition'
import { mentionDefinition } from './Mention/mentionDefinition'
import { metadataDefinition } from './Metadata/metadataDefinition'
import { textareaDefinition } from './PostTextarea/textareaDefinition'
import { prerequisitesDefinition } from './Prerequisites/prerequisitesDefinition'
import { viewerInputDefinition } from './ViewerInput/viewerInputDefinition'

/**
 * Several types share one definition: the three input types have inputDefinition, and atoms,
 * files, images and video_private have filesDefinition. A change to either reaches all of its
 * types, though their elements or builder entries differ.
 */
const definitions: Record<StoredFieldType, FieldDefinition> = {
  input: inputDefinition,
  input_long: inputDefinition,
  input_double: inputDefinition,
  textarea: textareaDefinition,
  dropdown: dropdownDefinition,
  event_datetime: eventDatetimeDefinition,
  date: dateDefinition,
  viewer_input: viewerInputDefinition,
  label: labelDefinition,
  mention: mentionDefinition,
  contact: contactDefinition,
  alt_post_id: altPostIdDefinition,
  atoms: filesDefinition,
  files: filesDefinition,
  images: filesDefinition,
  video_private: filesDefinition,
  prereq_ids: prerequisitesDefinition,
  checkbox: checkboxDefinition,
  dataset_select: datasetSelectDefinition,
  metadata: metadataDefinition,
}

/** Nothing for a type that only the server knows. */
export const definitionOf = (type?: string | null) => ownValue(definitions, type)
