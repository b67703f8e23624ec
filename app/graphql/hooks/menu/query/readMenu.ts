import { mapValues, pickBy } from 'es-toolkit/object'
import { isPlainObject } from 'es-toolkit/predicate'
import { withoutNulls } from '~/graphql/polyfill/withoutNulls'
import type { MenuDocument, MenuItem } from '../MenuDocument'

/** A name that is no text would stop all that sorts or searches by it. */
const withName = (item: MenuItem): MenuItem =>
  item.value === undefined || typeof item.value === 'string' ? item : { ...item, value: undefined }

/** The menu without nulls in place of lists and within them. */
export const readMenu = ({ order, menuItems }: MenuDocument): MenuDocument => ({
  order: withoutNulls(order),
  menuItems: mapValues(pickBy(menuItems ?? {}, isPlainObject) as MenuDocument['menuItems'], (item) =>
    withName(item.children === undefined ? item : { ...item, children: withoutNulls(item.children) }),
  ),
})
