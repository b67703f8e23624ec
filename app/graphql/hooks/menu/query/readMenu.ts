import { mapValues, pickBy } from 'es-toolkit/object'
import { isNotNil } from 'es-toolkit/predicate'
import { withoutNulls } from '~/graphql/polyfill/withoutNulls'
import type { MenuDocument } from '../MenuDocument'

/** The menu without nulls in place of lists and within them. */
export const readMenu = ({ order, menuItems }: MenuDocument): MenuDocument => ({
  order: withoutNulls(order),
  menuItems: mapValues(pickBy(menuItems ?? {}, isNotNil) as MenuDocument['menuItems'], (item) =>
    item.children === undefined ? item : { ...item, children: withoutNulls(item.children) },
  ),
})
