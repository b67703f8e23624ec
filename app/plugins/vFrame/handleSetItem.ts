import { keepValue } from 'kits/session-native/memberValues'
import { itemKey } from './itemKey'
import { reply } from './reply'
import type { VFrameHandler } from './VFrameAction'

export const handleSetItem: VFrameHandler<'setItem'> = ({ e }) => {
  const key = itemKey(e.data)
  keepValue(key, JSON.stringify(e.data.value ?? null))
  reply(e, { message: `Value set for ${key}` })
}
