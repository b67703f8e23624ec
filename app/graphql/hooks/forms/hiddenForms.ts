import { PhraseError } from '~/_translate/PhraseError'

/** Forms of these types and of this name keep house for the platform: the form builder neither lists nor makes them. */
const hiddenForms = ['loop', 'realtime']
const hiddenName = 'Private Post'

export const isHiddenType = (type?: string | null) => hiddenForms.includes(`${type}`)
export const isHiddenName = (name?: string | null) => name === hiddenName

/** The platform has forms of its own under these: one that takes them would leave the list for good. */
export const reservedType = new PhraseError('form_type_is_reserved', 'The platform keeps this type for itself.')
export const reservedName = new PhraseError('form_name_is_reserved', 'The platform keeps this name for itself.')
export const isReservedType = (type: string) => type === 'profile' || isHiddenType(type)
