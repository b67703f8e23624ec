import { SubscriptionToggle, useSubscriptionChange, useSubscriptionToast } from '~/_components/Buttons'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useSearchContextState } from '~/_components/Search/SearchContext'
import { Translate } from '~/_translate/Translate'
import { useSubscribeToSearch, useUnsubscribeFromSearch } from '~/graphql/hooks/search/mutations/searchHooksBarrel'
import { useSavedSearch } from '~/graphql/hooks/search/query/useSavedSearch'

/** Has the member told of what the present search finds from now on, under a name, or ends that. */
export function SearchSubscribeButton({ withText = false }: { withText?: boolean }) {
  const { searchValue } = useSearchContextState()
  const { data: saved, loading, error } = useSavedSearch({ searchValue })
  const { openModal } = useModal()
  const { subscribeToSearch } = useSubscribeToSearch()
  const { unsubscribeFromSearch, loading: isEnding } = useUnsubscribeFromSearch()
  const tellSubscription = useSubscriptionToast()
  const endSubscription = useSubscriptionChange({
    name: saved?.name,
    subscribed: true,
    unsubscribe: () => saved && unsubscribeFromSearch({ id: saved.id }),
  })

  const askForName = () => {
    const confirmAction = async (name: string) => {
      await subscribeToSearch({ searchValue, name })
      tellSubscription({ name, subscribed: true })
    }
    openModal(
      ModalTypes.subscribeSearch,
      { title: <Translate id="subscribe_to_search" />, width: '25rem' },
      { confirmAction },
    )
  }
  const subscribed = !!saved?.subscribed
  return (
    <SubscriptionToggle
      subscribed={subscribed}
      withText={withText}
      isBusy={loading || !!error || isEnding}
      onClick={() => (subscribed ? void endSubscription() : askForName())}
    />
  )
}
