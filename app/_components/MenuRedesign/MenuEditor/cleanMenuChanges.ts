import { uniq } from 'es-toolkit/array'
import type { MenuDocument } from '~/graphql/hooks/menu'
import { isCategory } from './menuStructure'

/** The structure of a menu as the server takes it. Links and landing zones stand in it by their places alone. */
export function cleanMenuChanges({ order, menuItems }: MenuDocument) {
  const categories = Object.values(menuItems).filter(isCategory)
  return {
    order: uniq(order),
    parents: Object.fromEntries(categories.map(({ id, children = [] }) => [id, children])),
    extend: Object.fromEntries(
      categories.map(({ id, value = '', expand }) => [
        id,
        { title: value, type: 'section' as const, expand: !!expand },
      ]),
    ),
  }
}
