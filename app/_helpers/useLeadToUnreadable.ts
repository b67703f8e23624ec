import { findUnreadable, HeldBack } from 'kits/react-tools/HeldBack'
import { useContext } from 'react'
import { leadTo } from './leadTo'

/** Leads the member to the first field around whose text can't be read, if there is one. The field itself says why. */
export function useLeadToUnreadable() {
  const fields = useContext(HeldBack)
  return () => {
    const unreadable = findUnreadable(fields)
    if (unreadable) leadTo(unreadable.field)
    return !!unreadable
  }
}
