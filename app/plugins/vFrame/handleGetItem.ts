import { readValue } from 'kits/session-native/memberValues'
import { itemKey } from './itemKey'
import { reply } from './reply'
import type { VFrameHandler } from './VFrameAction'

export const handleGetItem: VFrameHandler<'getItem'> = ({ e }) => {
  const { namespaceId, name } = e.data
  const key = itemKey(e.data)
  reply(e, { key, value: JSON.parse(readValue(key) ?? 'null'), name, namespaceId })
}
