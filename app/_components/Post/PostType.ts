/*
 * Offers Regular and Private as runtime values and as a type of their keys.
 */
import { enumeration } from '~/types/enumeration'

export const PostType = enumeration('Regular', 'Private')
export type PostType = keyof typeof PostType
