import type { MenuDocument, MenuItem } from '../../../app/graphql/hooks/menu/MenuDocument.ts'
import type { Room } from './rooms.ts'

const link = (id: string, value: string, href: string, iconName: string): MenuItem => ({
  id,
  __typename: 'Link',
  value,
  href,
  svgIcon: { name: iconName, type: 'solid' } as MenuItem['svgIcon'],
})
const category = (id: string, value: string, children: string[], more?: Partial<MenuItem>): MenuItem => ({
  id,
  __typename: 'Category',
  value,
  children,
  ...more,
})

/** The tenant's menu, without what belongs to single members. */
export function createMenu(rooms: Room[]): MenuDocument {
  const items = [
    link('home', 'Home', '/', 'faHome'),
    link('calendar', 'Calendar', '/calendar', 'faCalendarAlt'),
    category(
      'roomsSection',
      'Rooms',
      rooms.map(({ id }) => `l${id}`),
      { allowCreate: true },
    ),
    ...rooms.map(({ id, name, svgIcon }) => ({
      ...link(`l${id}`, name, `/rooms/${id}`, 'faComments'),
      ...(svgIcon ? { svgIcon: svgIcon as MenuItem['svgIcon'] } : {}),
    })),
    category('favoritesSection', 'Favorites', []),
  ]
  return {
    order: ['favoritesSection', 'home', 'calendar', 'roomsSection'],
    menuItems: Object.fromEntries(items.map((item) => [item.id, item])),
  }
}
