import { mapValues, omit } from 'es-toolkit'
import type { SvgIconRecord } from 'kits/icons/iconIndex'
import type { CollectionInput } from '~/graphql/gql/generated'

/** A member or a group: a record of the server, or what a picker holds of it, whose id is "user-5". */
type Entry = { id: number | string }

interface Tile {
  itemId: string
  type?: string | null
  /** None for links, which have no folders. */
  hideFolders?: boolean | null
}

export interface WrittenCollection {
  id?: number | null
  value?: string | null
  iconUrl?: string | null
  svgIcon?: SvgIconRecord | null
  href?: string | null
  config?: {
    showToAll?: boolean | null
    globalHideFolders?: boolean | null
    usersAllowed?: Entry[] | null
    usersBlacklist?: Entry[] | null
    groupsAllowed?: Entry[] | null
    groupsBlacklist?: Entry[] | null
    items?: Tile[] | null
  } | null
}

const withoutType = <Value extends object>(record: Value) =>
  omit(record as Value & { __typename?: string }, ['__typename'])
const idsOf = (entries?: Entry[] | null) =>
  (entries ?? []).map(({ id }) => Number.parseInt(`${id}`.replace(/^.*?-/, ''), 10))

/** What the server takes: of members and groups only the ids, and no type names. */
export function cleanCollectionForSaving({ svgIcon, config, ...values }: WrittenCollection): CollectionInput {
  const { usersAllowed, usersBlacklist, groupsAllowed, groupsBlacklist, items, ...switches } = config ?? {}
  return {
    ...withoutType(values),
    svgIcon: svgIcon && withoutType(svgIcon),
    config: {
      ...withoutType(switches),
      ...mapValues({ usersAllowed, usersBlacklist, groupsAllowed, groupsBlacklist }, idsOf),
      items: (items ?? []).map(withoutType),
    },
  }
}
