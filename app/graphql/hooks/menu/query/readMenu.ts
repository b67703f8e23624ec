import { mapValues, omitBy, pickBy } from 'es-toolkit/object'
import { isNull, isPlainObject } from 'es-toolkit/predicate'
import { withoutNulls } from '~/graphql/polyfill/withoutNulls'
import type { MenuDocument, MenuItem } from '../MenuDocument'

/** A name that is no text would stop all that sorts or searches by it. */
const withName = (item: MenuItem): MenuItem =>
  item.value === undefined || typeof item.value === 'string' ? item : { ...item, value: undefined }

/** A field that is null is a missing one. Most have none: they stay the same records. */
const withoutNullFields = (item: MenuItem) =>
  Object.values(item).includes(null) ? (omitBy(item, isNull) as Partial<MenuItem> as MenuItem) : item

/** The menu without nulls in place of texts and lists, and within these. */
export const readMenu = ({ order, menuItems }: MenuDocument): MenuDocument => ({
  order: withoutNulls(order),
  menuItems: mapValues(pickBy(menuItems ?? {}, isPlainObject) as MenuDocument['menuItems'], (entry) => {
    const item = withName(withoutNullFields(entry))
    return entry.children === undefined ? item : { ...item, children: withoutNulls(entry.children) }
  }),
})
