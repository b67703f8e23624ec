import { useState } from 'react'
import { useLocationSearchParams } from '~/_helpers/location/useLocationSearchParams'
import { useUpdateSearchParams } from '~/_helpers/location/useUpdateSearchParams'

/** Whether a list shows unread entries only. A reload finds the choice in the address. */
export function useUnreadFilter() {
  const { search } = useLocationSearchParams()
  const { update } = useUpdateSearchParams()
  const [showUnread, setShowUnread] = useState(search.unread === '1')
  const onUnreadChange = (isOn: boolean) => {
    update({ key: 'unread', value: isOn ? 1 : 0 })
    setShowUnread(isOn)
  }
  return { showUnread, onUnreadChange }
}
