import { UnreadableField } from 'kits/react-tools/HeldBack'
import { leadTo } from './leadTo'

/** Whether fields have handed over what was entered. Else it leads to the one that can't, which says why. */
export async function areHandedOver(fields: Promise<void>) {
  try {
    await fields
    return true
  } catch (failure) {
    if (!(failure instanceof UnreadableField)) throw failure
    leadTo(failure.field)
    return false
  }
}
