/*
 * Collects what the form builder knows of each stored type, one entry per type. The Record type
 * makes a missing entry a compile error. Its keys also serve as the list of types in the test that
 * draws them all, so a type added here needs a field and a saved value in that test's form.
 */
import type { StoredFieldType } from '~/types/FormFieldType'
import { altPostIdInBuilder } from './AltPostId/altPostIdInBuilder'
import { checkboxInBuilder } from './Checkbox/checkboxInBuilder'
import { contactInBuilder } from './Contact/contactInBuilder'
import { datasetSelectInBuilder } from './DatasetSelect/datasetSelectInBuilder'
import { dateInBuilder } from './DateField/dateInBuilder'
import { dropdownInBuilder } from './Dropdown/dropdownInBuilder'
import { eventDatetimeInBuilder } from './EventDatetime/eventDatetimeInBuilder'
import type { FieldInBuilder } from './FieldInBuilder'
import { atomsInBuilder, filesInBuilder, imagesInBuilder, videosInBuilder } from './FileAttachments/filesInBuilder'
import { decimalInBuilder, inputInBuilder, integerInBuilder } from './InputFormField/inputInBuilder'
import { labelInBuilder } from './LabelField/labelInBuilder'
import { mentionInBuilder } from './Mention/mentionInBuilder'
import { metadataInBuilder } from './Metadata/metadataInBuilder'
import { textareaInBuilder } from './PostTextarea/textareaInBuilder'
import { prerequisitesInBuilder } from './Prerequisites/prerequisitesInBuilder'
import { viewerInputInBuilder } from './ViewerInput/viewerInputInBuilder'

/**
 * Unlike the definitions, nothing is shared here: input_long and input_double have the integer and
 * decimal entries, and the four kinds of attachment each have their own. What should hold for all
 * of them has to be changed in each.
 */
export const fieldsInBuilder: Record<StoredFieldType, FieldInBuilder> = {
  input: inputInBuilder,
  input_long: integerInBuilder,
  input_double: decimalInBuilder,
  textarea: textareaInBuilder,
  dropdown: dropdownInBuilder,
  event_datetime: eventDatetimeInBuilder,
  date: dateInBuilder,
  viewer_input: viewerInputInBuilder,
  label: labelInBuilder,
  mention: mentionInBuilder,
  contact: contactInBuilder,
  alt_post_id: altPostIdInBuilder,
  atoms: atomsInBuilder,
  files: filesInBuilder,
  images: imagesInBuilder,
  video_private: videosInBuilder,
  prereq_ids: prerequisitesInBuilder,
  checkbox: checkboxInBuilder,
  dataset_select: datasetSelectInBuilder,
  metadata: metadataInBuilder,
}
