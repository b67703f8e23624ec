import type { roomFieldsFragment } from '~/graphql/gql/generated'

/** What `useRoom` hands over: empty until the room has arrived. */
export type HeaderRoom = Partial<
  Pick<roomFieldsFragment, 'id' | 'name' | 'iconUrl' | 'svgIcon' | 'isMember' | 'isSubscribed'>
>
