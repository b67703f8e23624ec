/*
 * Lists the mini apps of the selected account, and keeps the list current after a creation, a
 * deletion, a press of refresh or a reload event. All of these go through refetchHeld. A new app
 * is followed by its id in madeId: the list is read, further pages are fetched until the app is
 * among them, and its row then leads the member to it and has the id forgotten.
 */
import { Row, styled, T4 } from 'kits/settings-theme/themeIndex'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback, useEffect, useState } from 'react'
import { RefreshButton } from '~/_components/Buttons'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { useMiniApps } from '~/graphql/hooks/miniApps/query/useMiniApps'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { CreateMiniAppButton } from './CreateMiniAppButton'
import { MiniApp } from './MiniApp'
import { useMiniAppContext } from './MiniAppContext'

const Title = styled(T4)({ flex: 1, margin: 0 })

/** Nothing before an account is chosen. */
export function MiniApps() {
  const { selectedAccount } = useMiniAppContext()
  // The key mounts the list anew for another account, so that no madeId or running state is
  // carried over. The id 0 gives false, which renders nothing.
  return !!selectedAccount && <MiniAppsOf key={selectedAccount} accountId={selectedAccount} />
}

function MiniAppsOf({ accountId }: { accountId: number }) {
  const { data: apps, loadingRefetch, refetchHeld, ...list } = useMiniApps({ accountId })
  const { enqueueSnackbar } = useSnackbar()
  const readAgain = useCallback(() => refetchHeld().catch(() => {}), [refetchHeld]) // the list tells
  useListReloads({}, readAgain) // deployments go on while the page sleeps
  const { run, running } = useAction({ failure: 'toast' })
  const [madeId, setMadeId] = useState<number>()
  // Stable, like readAgain, because the memoized rows get it and the effect in MiniApp depends on
  // it.
  const forgetMade = useCallback(() => setMadeId(undefined), [])
  const tellCreated = (miniAppId?: number) => {
    // The id is set only after the list has been read, so that the search starts from fresh
    // entries. If that read fails, nobody is led anywhere, but the creation is still announced.
    void refetchHeld().then(
      () => setMadeId(miniAppId),
      () => {},
    )
    enqueueSnackbar(<Translate id="miniapp_created" />)
  }
  const { hasMore, fetchMore } = list
  // True while the new app is missing from the loaded pages and there are more.
  const isFurtherDown = madeId !== undefined && !!hasMore && !apps?.some(({ id }) => id === madeId)
  // biome-ignore lint/correctness/useExhaustiveDependencies: page after page
  useEffect(() => {
    // The length is a dependency because isFurtherDown stays true from page to page. If the app
    // stands on page 3 and page 1 is loaded, page 2 makes the list longer and the effect asks for
    // page 3; then the app is found and it stops. A failure gives up the search.
    if (isFurtherDown) fetchMore().catch(forgetMade)
  }, [isFurtherDown, fetchMore, apps?.length])
  return (
    <Section>
      <Row style={{ marginBottom: '0.5rem' }}>
        <Title as="h2">
          <Translate id="miniapps" />
        </Title>
        <CreateMiniAppButton accountId={accountId} miniAppCreatedCB={tellCreated} />
        {/* of all pages: an open app may stand far down */}
        <RefreshButton refetch={async () => run(readAgain)} loadingRefetch={running || loadingRefetch} />
      </Row>
      <PagedList
        {...list}
        entries={apps}
        loadingId="loading_mini_apps"
        whenEmpty={<NoItemsInList labelId="no_mini_apps" defaultText="No mini apps yet" />}
      >
        {apps?.map((app) => (
          <MiniApp
            key={app.id}
            app={app}
            accountId={accountId}
            isMade={app.id === madeId}
            onLedTo={forgetMade}
            onDeleted={readAgain}
          />
        ))}
      </PagedList>
    </Section>
  )
}
