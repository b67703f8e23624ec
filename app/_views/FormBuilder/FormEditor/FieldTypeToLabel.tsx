import type { ReactNode } from 'react'
import { fieldsInBuilder } from '~/_components/Post/fieldTypes/fieldsInBuilder'
import { Translate } from '~/_translate/Translate'
import { FormFieldType, type StoredFieldType } from '~/types/FormFieldType'

const { title: _, ...types } = FormFieldType

/** How administrators call the types of fields that they can add, in the order in which these are offered. */
export const FieldTypeToLabel = Object.fromEntries(
  Object.values(types).map((type) => [type, <Translate key={type} {...fieldsInBuilder[type].label} />]),
) as Record<StoredFieldType, ReactNode>
