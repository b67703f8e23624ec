import { lazyPart } from 'kits/loaders/lazyPart'
import { EventDatetimeAddEditMode } from '~/_components/Post/fieldTypes/EventDatetime/EventDatetime'

/** What only those fetch who edit a post. `fetchWrittenParts` comes first: nothing is missing, or jumps, in the edit. */
export const PostTitleField = lazyPart(() => import('../PostHeader/PostTitleField'))
export const PostPlaceFields = lazyPart(() => import('../PostHeader/PostPlaceFields'))
export const PublishChanges = lazyPart(() => import('./PublishChanges'))

export const fetchWrittenParts = () =>
  Promise.all(
    [PostTitleField, PostPlaceFields, PublishChanges, EventDatetimeAddEditMode].map(({ fetchCode }) => fetchCode()),
  )
