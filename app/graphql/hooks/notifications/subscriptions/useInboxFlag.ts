/*
 * Turns a subscription about the member's inbox into a flag. Each event that carries the wanted
 * field raises it through `useEventFlag`, whose state is returned.
 */
import type { TypedDocumentNode } from '@apollo/client'
import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useEventFlag } from '~/_helpers/useEventFlag'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import type { NotificationUpdateCountAction } from '~/types/schemaEnumerations'

/**
 * Ties `field` to the document: a name that its answer doesn't have fails to compile.
 */
type InboxEvent<Field extends string> = TypedDocumentNode<
  { [Each in Field]: object | null },
  { appId: number; userId: number; action?: NotificationUpdateCountAction | null }
>

/** Stands for a moment after each event that concerns the member's notifications. */
export function useInboxFlag<Field extends string>(
  document: InboxEvent<Field>,
  field: Field,
  action: NotificationUpdateCountAction,
) {
  const { vapp_id: appId } = useAppSettings()
  const { data: user } = useUser()
  const [isRaised, raise] = useEventFlag()
  // The 0 merely satisfies the type, as nothing is subscribed to until the user is known.
  useSubscription(document, {
    variables: { appId, userId: user?.id ?? 0, action },
    skip: !user,
    onData: ({ data }) => {
      if (data.data?.[field]) raise()
    },
  })
  return isRaised
}
