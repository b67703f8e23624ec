import { useEffect, useEffectEvent } from 'react'
import { useLocation } from 'react-router'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useLocationSearchParams } from '~/_helpers/location/useLocationSearchParams'
import type { SyncSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'

/** By the keys of their locations. Whoever comes back to one, by the browser's buttons or by the tab, has seen it already. */
const followedLinks = new Set<string>()

/** Opens the synchronisation that the address names, once for each time that a link leads there. */
export function useLinkedSync(syncSettings: SyncSettingRecord[]) {
  const { syncSettingId } = useLocationSearchParams().search
  const { key } = useLocation()
  const { openModal } = useModal()
  const linked = syncSettings.find(({ id, deleted }) => id === Number(syncSettingId) && !deleted)
  const follow = useEffectEvent(() => {
    if (!linked || followedLinks.has(key)) return
    followedLinks.add(key)
    openModal(ModalTypes.externalSync, { noPadding: true }, { setting: linked })
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each link is followed anew, as soon as the list is there
  useEffect(() => follow(), [key, linked?.id])
}
