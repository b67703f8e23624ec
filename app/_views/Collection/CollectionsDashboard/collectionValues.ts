import { omit } from 'es-toolkit'
import type { SvgIconRecord } from 'kits/icons/iconIndex'
import { mergeEntries } from '~/_components/RecordForm/mergeEntries'
import { noList } from '~/_components/RecordForm/noList'
import type { RecordRules } from '~/_components/RecordForm/takeOverChanges'
import type { CollectionInput } from '~/graphql/gql/generated'
import type { CollectionDetails } from '~/graphql/hooks/collections/collectionsHooksIndex'
import {
  getSearchUserEntity,
  getSearchUserGroupEntity,
  type SearchEntity,
} from '~/graphql/hooks/search/searchHooksIndex'

/** One of the server, or a new one, which has a text for its id. */
export type Collection = Partial<Omit<CollectionDetails, 'id'>> & { id: number | string }

/** The server's number, which may come as text. Other texts begin with digits, too. */
export const storedIdOf = (id: Collection['id']) => (/^\d+$/.test(`${id}`) ? Number(id) : undefined)

export interface Tile {
  /** Of the menu's link. */
  id: string
  type: string
  /** Links have no folders. */
  hideFolders: boolean | null
}

/** Lists hold members and groups as pickers have them: opening these changes nothing. */
export interface CollectionConfig {
  showToAll: boolean
  usersAllowed: SearchEntity[]
  groupsAllowed: SearchEntity[]
  usersBlacklist: SearchEntity[]
  groupsBlacklist: SearchEntity[]
  globalHideFolders: boolean
  items: Tile[]
}

/** A collection as it is written. */
export interface CollectionValues {
  value: string
  iconUrl: string | null
  /** Shown instead of the image. */
  svgIcon: SvgIconRecord | null
  config: CollectionConfig
}

export const isForNobody = ({ config: { showToAll, usersAllowed, groupsAllowed } }: CollectionValues) =>
  !showToAll && !usersAllowed.length && !groupsAllowed.length

const mergeAudience = mergeEntries<SearchEntity>(() => false)

/** Colleagues may add a tile or a member while others are changed here. */
export const collectionRules: RecordRules<CollectionValues> = {
  records: {
    config: {
      merge: {
        usersAllowed: mergeAudience,
        groupsAllowed: mergeAudience,
        usersBlacklist: mergeAudience,
        groupsBlacklist: mergeAudience,
        items: mergeEntries<Tile>(() => false),
      },
    },
  },
  together: [['iconUrl', 'svgIcon']],
}

export const toCollectionValues = ({ value, iconUrl, svgIcon, config }: Omit<Collection, 'id'>): CollectionValues => ({
  value: value ?? '',
  iconUrl: iconUrl ?? null,
  svgIcon: svgIcon ? omit(svgIcon, ['__typename']) : null,
  config: {
    showToAll: config?.showToAll ?? false,
    usersAllowed: config?.usersAllowed?.map(getSearchUserEntity) ?? noList,
    groupsAllowed: config?.groupsAllowed?.map(getSearchUserGroupEntity) ?? noList,
    usersBlacklist: config?.usersBlacklist?.map(getSearchUserEntity) ?? noList,
    groupsBlacklist: config?.groupsBlacklist?.map(getSearchUserGroupEntity) ?? noList,
    globalHideFolders: config?.globalHideFolders ?? false,
    items:
      config?.items?.map(({ itemId, type, hideFolders }) => ({
        id: itemId ?? '',
        type: type ?? 'link',
        hideFolders: hideFolders ?? null,
      })) ?? noList,
  },
})

const idsOf = (chosen: SearchEntity[]) => chosen.map(({ typeSpecificProps }) => Number(typeSpecificProps.id))

/** What the server takes: of members and groups only their ids. */
export const cleanCollectionForSaving = ({ config, ...values }: CollectionValues): CollectionInput => ({
  ...values,
  config: {
    ...config,
    usersAllowed: idsOf(config.usersAllowed),
    groupsAllowed: idsOf(config.groupsAllowed),
    usersBlacklist: idsOf(config.usersBlacklist),
    groupsBlacklist: idsOf(config.groupsBlacklist),
    items: config.items.map(({ id: itemId, ...tile }) => ({ itemId, ...tile })),
  },
})
