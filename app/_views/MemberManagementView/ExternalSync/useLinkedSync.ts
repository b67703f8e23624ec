import { useHistory } from 'kits/router/AppRouter'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useLocation } from 'react-router'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useLocationSearchParams } from '~/_helpers/location/useLocationSearchParams'
import type { SyncSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'

/** Stays with the entry of the browser's history: whoever comes back to it, or loads the page anew, has seen the dialog. */
const FOLLOWED = 'followed'

/** Opens the synchronisation that the address names, once for each time that a link leads there. */
export function useLinkedSync(syncSettings: SyncSettingRecord[]) {
  const { syncSettingId } = useLocationSearchParams().search
  const { key, state, ...address } = useLocation()
  const history = useHistory()
  const { openModal } = useModal()
  const linked = syncSettings.find(({ id, deleted }) => id === Number(syncSettingId) && !deleted)
  const followed = useRef('')
  const follow = useEffectEvent(() => {
    if (!linked || state === FOLLOWED || followed.current === key) return
    followed.current = key
    openModal(ModalTypes.externalSync, { noPadding: true }, { setting: linked })
    history.replace(address, FOLLOWED)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each link is followed anew, as soon as the list is there
  useEffect(() => follow(), [key, linked?.id])
}
