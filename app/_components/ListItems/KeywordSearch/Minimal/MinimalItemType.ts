import { enumeration } from '~/types/enumeration'

export const MinimalItemType = enumeration('post', 'profile', 'room', 'collection', 'plugin')
export type MinimalItemType = keyof typeof MinimalItemType

/** The phrase of each kind. */
export const TypeMap: Record<MinimalItemType, string> = {
  post: 'post',
  profile: 'profile',
  room: 'room',
  collection: 'collection',
  plugin: 'plugin',
}
