import { enumeration } from '~/types/enumeration'

/** What the right drawer shows: a new post, the invitation of people, or a draft. */
export const RightDrawerType = enumeration('addPost', 'addUser', 'draftPost')
export type RightDrawerType = keyof typeof RightDrawerType
