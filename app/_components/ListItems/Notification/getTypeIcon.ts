import { faAt } from '@fortawesome/free-solid-svg-icons/faAt'
import { faComment } from '@fortawesome/free-solid-svg-icons/faComment'
import { faComments } from '@fortawesome/free-solid-svg-icons/faComments'
import { faHashtag } from '@fortawesome/free-solid-svg-icons/faHashtag'
import { faHeart } from '@fortawesome/free-solid-svg-icons/faHeart'
import { faRss } from '@fortawesome/free-solid-svg-icons/faRss'
import type { IconDefinition } from 'kits/icons/iconIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import type { NotificationKind } from '~/types/typesIndex'

const icons: Partial<Record<NotificationKind, IconDefinition>> = {
  like: faHeart,
  mentioned: faAt,
  loop_mention: faAt,
  replied_to_comment: faComments,
  replied_to_post: faComments,
  chat: faComment,
  hashtag: faHashtag,
}

/** Most notifications come of something that the member is subscribed to. */
export const getTypeIcon = ({ type }: { type?: string | null }) => ownValue(icons, type) ?? faRss
