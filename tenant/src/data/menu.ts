/*
 * Builds the menu that the sample tenant starts with, and the links that lead to rooms, chats,
 * plugins and collections. Sections are first written as a nested tree, and createMenu then
 * flattens it into one record by id, in which a parent names its children by their ids. On the way
 * down an entry takes on the audience of the one above it, unless it has its own. The order of the
 * top level is kept in a list apart, and stars and opened sections refer to ids as well.
 */
import type { MenuDocument, MenuItem } from '../../../app/graphql/hooks/menu/MenuDocument.ts'
import type { Chat } from './chats.ts'
import { type Collection, roomTile } from './collections.ts'
import type { Room } from './rooms.ts'

export interface TenantMenuItem extends MenuItem {
  /** Only these administrators get the entry and what lies below it, and those above them. */
  audience?: 'app' | 'super'
  /** Whoever has this menu link gets the entry, called and drawn like the link. */
  pluginId?: number
  /** Whom this collection is for gets the entry, called and drawn like it. */
  collectionId?: number
}
/** An entry with those below it. */
type Entry = Omit<TenantMenuItem, 'children'> & { children?: Entry[] }

/**
 * An entry that ends a branch: withAllBelow finds nothing below it, and the flattened item gets no
 * list of children.
 */
type Link = Omit<TenantMenuItem, 'children'>

export interface TenantMenu extends MenuDocument {
  /**
   * Flat and by id, with the entries of all levels side by side. The ids in an item's children are
   * looked up here again.
   */
  menuItems: Record<string, TenantMenuItem>
  /** By member, as all that follows: the links with a star. */
  favorites: Record<number, string[]>
  /** Which categories the member has opened or closed. */
  openStates: Record<number, Record<string, boolean>>
}

/**
 * Whatever `more` holds is spread last and so wins over the defaults: pluginLink, for one, turns
 * linkFormType from 'default' into 'plugin'.
 */
const link = (id: string, value: string, href: string, iconName: string, more?: Partial<TenantMenuItem>): Link => ({
  id,
  __typename: 'Link',
  value,
  href,
  svgIcon: { name: iconName, type: 'solid' },
  linkFormType: 'default',
  ...more,
})
/**
 * Here, too, `more` wins, which is how Administration gets `expand: false` and Favorites becomes
 * immutable.
 */
const category = (id: string, value: string, children: Entry[], more?: Partial<Entry>): Entry => ({
  id,
  __typename: 'Category',
  value,
  children,
  expand: true,
  immutable: false,
  nestable: true,
  ...more,
})
const landingZone = (id: string, value: string, children: Entry[]): Entry => ({
  id,
  __typename: 'landingZone',
  value,
  children,
})

/**
 * Lists an entry and then all below it, parents before their children. The child is spread after
 * the inherited audience, so its own one wins: below Administration with 'app', `members` becomes
 * 'app' while `auditLog` stays 'super'. The other way round, entries for super administrators
 * would open up to the 'app' ones. What comes out still has nested children, which createMenu
 * swaps for ids.
 */
const withAllBelow = (entry: Entry): Entry[] => [
  entry,
  ...(entry.children ?? []).flatMap((child) => withAllBelow({ audience: entry.audience, ...child })),
]

/** What rooms, chats, collections and menu links are called is added when somebody asks for the menu. */
export const chatLink = (id: number) => link(`l${id}`, '', `/rooms/${id}/chat`, 'faComments', { linkFormType: 'chat' })
/**
 * It has the same prefix as chatLink, so a room and a chat must not share a number: both would be
 * `l5`, and the later one would replace the earlier in menuItems.
 */
export const roomLink = (id: number) => link(`l${id}`, '', `/rooms/${id}`, 'faComments', { linkFormType: 'room' })
export const pluginLink = (pluginId: number) => link(`pl${pluginId}`, '', '', '', { linkFormType: 'plugin', pluginId })
export const collectionLink = (collectionId: number) =>
  link(`c${collectionId}`, '', '', '', { linkFormType: 'collection', collectionId })

/** The tenant's menu. The ids of rooms, home feed, private posts and notices are those of their unread counts. */
export function createMenu(rooms: Room[], chats: Chat[], collections: Collection[]): TenantMenu {
  const chatLinks = (type: Chat['type']) => chats.filter((chat) => chat.type === type).map(({ id }) => chatLink(id))
  // Without an argument this compares with undefined and so finds the rooms that have no area,
  // which go to Rooms. A room with an area other than 'MS Polaris' or 'Ashore' gets no link in
  // this menu.
  const roomLinks = (area?: string) => rooms.filter((room) => room.area === area).map(({ id }) => roomLink(id))

  const top = [
    category('favoritesSection', 'Favorites', [], { immutable: true, nestable: false }),
    landingZone('start', 'Start', [
      link('vh', 'Home', '/', 'faHome'),
      link('vnf', 'Notifications', '/notifications', 'faBell'),
      link('calendar', 'Calendar', '/calendar', 'faCalendarAlt'),
      link('tasks', 'My tasks', '/tasks', 'faTasks'),
    ]),
    category('roomsSection', 'Rooms', roomLinks(), { allowCreate: true, alwaysVisible: true }),
    category('fleetSection', 'Fleet', [
      category('northSeaSection', 'North Sea', [category('polarisSection', 'MS Polaris', roomLinks('MS Polaris'))]),
      category('ashoreSection', 'Ashore', roomLinks('Ashore')),
      category('archiveSection', 'Retired ships', []),
    ]),
    category('chatsSection', 'Chats', chatLinks('chat'), {
      allowCreate: true,
      creationType: 'chat',
      alwaysVisible: true,
      immutable: true,
    }),
    category('directMessagesSection', 'Direct messages', chatLinks('directMessage'), {
      allowCreate: true,
      creationType: 'directMessage',
      alwaysVisible: true,
      immutable: true,
    }),
    category('mineSection', 'My posts', [
      link('vpp', 'Private posts', '/private_posts', 'faEnvelope'),
      link('bookmarks', 'Bookmarks', '/bookmarks/0/posts', 'faBookmark'),
      link('drafts', 'Drafts', '/posts?status=draft', 'faPencilAlt'),
      link('scheduled', 'Scheduled posts', '/scheduled', 'faClock'),
    ]),
    category('servicesSection', 'Services', [
      landingZone('apps', 'Apps', [pluginLink(1), pluginLink(2), pluginLink(3), pluginLink(15)]),
      link('training', 'My training', '/mytraining', 'faGraduationCap'),
      ...collections.map(({ id }) => collectionLink(id)),
      // from before collections had records of their own
      link('regatta', 'Everything for the regatta', '/collection/regatta', 'faSailboat', {
        linkFormType: 'collection',
        config: { items: [roomTile(14), roomTile(16)].map(({ itemId, ...tile }) => ({ ...tile, id: itemId })) },
      }),
      link('reports', 'Training reports', '/training', 'faChartBar', { desktopOnly: true }),
      link('support', 'Support', '/support', 'faQuestionCircle'),
    ]),
    category(
      'adminSection',
      'Administration',
      [
        link('members', 'Members', '/membermanagement', 'faUsers'),
        link('analytics', 'Engagement', '/engagementanalytics', 'faChartLine'),
        link('newsletter', 'Newsletter', '/newsletter', 'faNewspaper'),
        link('forms', 'Forms', '/forms', 'faListAlt'),
        link('badges', 'Badges', '/badges', 'faAward'),
        link('collections', 'Collections', '/collections', 'faLayerGroup'),
        link('branding', 'Branding', '/branding', 'faPalette'),
        link('plugins', 'Plugins', '/plugin-manager', 'faPlug'),
        link('miniApps', 'Mini apps', '/miniappmanagement', 'faThLarge'),
        link('languages', 'Languages', '/languages', 'faLanguage', { audience: 'super' }),
        link('auditLog', 'Audit log', '/auditlog', 'faHistory', { audience: 'super' }),
      ],
      { audience: 'app', expand: false },
    ),
    category('hiddenSection', 'Hidden', [link('featured', 'Featured posts', '/featured_posts', 'faStar')], {
      immutable: true,
      nestable: false,
    }),
  ]
  // An empty list counts as children, so a section without entries, such as Retired ships, keeps
  // `[]`, while links get no such key. Fleet, for example, ends up with `northSeaSection`,
  // `ashoreSection` and `archiveSection` as its children.
  const items = top
    .flatMap(withAllBelow)
    .map(({ children, ...item }) => (children ? { ...item, children: children.map(({ id }) => id) } : item))
  // The order names the top level only; below it, the order is that of each parent's children. The
  // stars are ids of menuItems, so `l1` needs a room or chat 1 that has a link above.
  return {
    order: top.map(({ id }) => id),
    menuItems: Object.fromEntries(items.map((item) => [item.id, item])),
    favorites: { 1: ['calendar', 'l1'], 2: ['l1'] },
    openStates: {},
  }
}
