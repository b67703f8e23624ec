import { useLatest } from 'kits/react-tools/useLatest'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { SubscriptionToggle, useSubscriptionChange, useSubscriptionToast } from '~/_components/Buttons'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useSearchContextState } from '~/_components/Search/SearchContext'
import { useLeadToUnreadable } from '~/_helpers/useLeadToUnreadable'
import { Translate } from '~/_translate/Translate'
import { useSubscribeToSearch, useUnsubscribeFromSearch } from '~/graphql/hooks/search/mutations/searchHooksBarrel'
import { useSavedSearch } from '~/graphql/hooks/search/query/useSavedSearch'

/** At the top, what is told of a change would cover the button. */
const anchorOrigin = { vertical: 'bottom', horizontal: 'center' } as const

/** Asks under which name the member wants to follow the present search. */
function useBeginSubscription() {
  const { searchValue = '' } = useSearchContextState()
  const latest = useLatest(searchValue)
  const leadToUnreadable = useLeadToUnreadable()
  const { subscribeToSearch } = useSubscribeToSearch()
  const { openModal } = useModal()
  const tellSubscription = useSubscriptionToast(anchorOrigin)
  const confirmAction = async (name: string) => {
    const saved = await subscribeToSearch({ searchValue: latest.current, name })
    tellSubscription({ name: saved.name, subscribed: true })
  }
  const title = <Translate id="subscribe_to_search" />
  return () =>
    !leadToUnreadable() && openModal(ModalTypes.subscribeSearch, { title, width: '25rem' }, { confirmAction })
}

/** Has the member told of what the present search will find, or ends that. */
export function SearchSubscribeButton({ withText = false }: { withText?: boolean }) {
  const { searchValue } = useSearchContextState()
  const { data, previous, loading, error, refetch } = useSavedSearch({ searchValue })
  const { enqueueError } = useErrorSnackbar()
  const beginSubscription = useBeginSubscription()
  const { unsubscribeFromSearch } = useUnsubscribeFromSearch()
  const ending = useSubscriptionChange({
    name: data?.name,
    subscribed: true,
    anchorOrigin,
    unsubscribe: () => data && unsubscribeFromSearch({ id: data.id }),
  })

  const subscribed = !!(data ?? (loading ? previous : undefined))?.subscribed // so that it stands still while somebody types
  const handleClick = () => {
    if (error)
      refetch().catch(enqueueError) // nobody knows which of the two it would be
    else if (subscribed) ending.onClick()
    else beginSubscription()
  }
  return (
    <SubscriptionToggle
      subscribed={subscribed}
      withText={withText}
      isBusy={loading || ending.isBusy}
      onClick={handleClick}
    />
  )
}
