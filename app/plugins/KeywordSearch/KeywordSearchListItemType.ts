import { enumeration } from '~/types/enumeration'

/** The look of the result rows. */
export const KeywordSearchListItemType = enumeration('classic', 'minimal')
export type KeywordSearchListItemType = keyof typeof KeywordSearchListItemType
