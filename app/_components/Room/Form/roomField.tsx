import { type ComponentType, memo } from 'react'
import type { RoomFieldContext } from './useRoomForm'

/**
 * Makes a field of what `read` takes from the room. Only when that changes it is drawn anew: each pause in typing changes
 * the room, and some thirty fields show it.
 */
export function roomField<Own extends object, Read extends object, Context extends RoomFieldContext = RoomFieldContext>(
  read: (context: Context, own: Own) => Read,
  Field: ComponentType<Own & Read & Pick<RoomFieldContext, 'dispatch'>>,
) {
  const KeptField = memo(Field) as unknown as typeof Field
  return function RoomField(props: Own & { context: Context }) {
    const { context, ...own } = props
    return <KeptField {...(own as unknown as Own)} {...read(context, props)} dispatch={context.dispatch} />
  }
}
