import { mapValues } from 'es-toolkit'
import { ownValue } from 'kits/react-tools/ownValue'
import { fieldsInBuilder } from '~/_components/Post/fieldTypes/fieldsInBuilder'

const defaultSearchRules = mapValues(fieldsInBuilder, ({ defaultSearchRule }) => defaultSearchRule)

const lookup = {
  getDefaultSearchRule: ({ fieldType }: { fieldType: string }) => ownValue(defaultSearchRules, fieldType) ?? undefined,
}

/** By which rule a new field can be searched, until somebody chooses another one. Some types have none. */
export const useDefaultFormFieldSearchRule = () => lookup
