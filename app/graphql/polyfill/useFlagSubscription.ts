import type { TypedDocumentNode } from '@apollo/client'
import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useEventFlag } from '~/_helpers/useEventFlag'

/** Some servers send events without content. */
const tellsSomething = (event: unknown) => {
  if (typeof event !== 'object' || !event) return Boolean(event)
  return ('id' in event && Boolean(event.id)) || ('userId' in event && Boolean(event.userId))
}

/** Raises a flag at each event of a subscription. It waits for variables that are not known yet. */
export function useFlagSubscription<Data, Variables extends { appId: number }>(
  document: TypedDocumentNode<Data, Variables>,
  variables: Omit<Variables, 'appId'> | undefined,
) {
  const { vapp_id: appId } = useAppSettings()
  const { isRaised, reloads, raise } = useEventFlag()
  const { loading, error } = useSubscription(document as TypedDocumentNode<Data>, {
    variables: { ...variables, appId },
    skip: !variables,
    // Of two equal events React would see one.
    onData({ data: { data } }) {
      if (Object.values(data ?? {}).some(tellsSomething)) raise()
    },
  })
  return { isRaised, reloads, loading, error }
}
