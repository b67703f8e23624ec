import { useEffect, useEffectEvent, useRef } from 'react'
import { useLocation } from 'react-router'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useLocationSearchParams } from '~/_helpers/location/useLocationSearchParams'
import type { SyncSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'

/** Opens the synchronisation that the address names, once for each time that a link leads there. */
export function useLinkedSync(syncSettings: SyncSettingRecord[]) {
  const { syncSettingId } = useLocationSearchParams().search
  const { key } = useLocation()
  const { openModal } = useModal()
  const followed = useRef<string>(undefined)
  const linked = syncSettings.find(({ id, deleted }) => id === Number(syncSettingId) && !deleted)
  const follow = useEffectEvent(() => {
    if (!linked || followed.current === key) return
    followed.current = key
    openModal(ModalTypes.externalSync, { noPadding: true }, { setting: linked })
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each link is followed anew, as soon as the list is there
  useEffect(() => follow(), [key, linked?.id])
}
