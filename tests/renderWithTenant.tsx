/*
 * Mounts elements inside the client's providers, with an Apollo client whose last link answers
 * from the sample tenant in the same process. That link notes each operation in `sent`, then
 * either streams events through `listen` or asks `tenant.execute` for one answer. Both paths act
 * as `userId` over the schema chosen at the start. The test gets the tenant, client, history and
 * `sent` back beside the render result.
 */
import { ApolloClient, ApolloLink, Observable } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { isSubscriptionOperation } from '@apollo/client/utilities'
import { render } from '@testing-library/react'
import { type ExecutionArgs, print, subscribe } from 'graphql'
import 'kits/editor/modals/ModalEntry' // else the first test that opens a dialog waits for its code
import { ModalProvider } from 'kits/editor/modals/modalIndex'
import { MessageBusContextProvider } from 'kits/message-bus/MessageBus'
import { AppRouter, createAppRouter } from 'kits/router/AppRouter'
import { type AppSettings, StaticSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { ToastProvider } from 'kits/toasts/toastIndex'
import type { ReactNode } from 'react'
import type { Subscriber } from 'rxjs'
import { appSyncSchemaNow } from 'tenant/src/appSync'
import { schemaNow } from 'tenant/src/schema'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { extendedModalMap } from '~/_components/Modals/extendedModalMap'
import { ModalBodies } from '~/_components/Modals/ModalBodies'
import { TranslationContextProvider } from '~/_translate/TranslationContext'
import { createCache } from '~/graphql/client/createCache'
import { FailureTextProvider } from '~/graphql/client/FailureTextProvider'
import { oddEntriesLink } from '~/graphql/client/oddEntriesLink'
import { secondTryLink } from '~/graphql/client/secondTryLink'
import { wholeAnswerLink } from '~/graphql/client/wholeAnswerLink'

export interface Setting {
  tenant?: Tenant
  /** Who is signed in. */
  userId?: number
  /** The address that the client is opened at. */
  start?: string
  /** Over the tenant's own. */
  appSettings?: Partial<AppSettings>
  /** Those of the client that the test is about, beside the ones that all tests have. */
  links?: ApolloLink[]
}

/** Draws elements as the signed-in client would, over a sample tenant without a network. */
export function renderWithTenant(
  elements: ReactNode,
  { tenant = createTenant(), userId = 1, start, appSettings, links = [] }: Setting = {},
) {
  // The merge is shallow: a `graphql_settings` given by the test replaces the tenant's whole
  // object, not single entries in it.
  const app = { ...tenant.data.appSettings, ...appSettings }
  const over = app.graphql_settings?.useAppSync ? appSyncSchemaNow() : schemaNow()
  /** The variables of each operation that reached the tenant, by its name. */
  const sent: Record<string, unknown>[] = []
  /** What the test publishes by `tenant.events` reaches the elements until they go. */
  const listen = (
    operation: Pick<ExecutionArgs, 'document' | 'variableValues'>,
    observer: Pick<Subscriber<ApolloLink.Result>, 'next'>,
  ) => {
    const contextValue = { userId, data: tenant.data }
    const started = subscribe({ schema: over, rootValue: tenant.rootValue, contextValue, ...operation })
    // `subscribe` resolves to a stream of events, or to a single result with errors where it could
    // not begin; that result is passed on like an event.
    void started.then(async (events) => {
      if (!(Symbol.asyncIterator in events)) return observer.next(events as ApolloLink.Result)
      for await (const event of events) observer.next(event as ApolloLink.Result)
    })
    // Elements may go before `started` has resolved, so closing waits for it too; a subscription
    // that never began has nothing to close.
    return () => void started.then((events) => (Symbol.asyncIterator in events ? events.return() : undefined))
  }
  const link = new ApolloLink(
    ({ operationName = '', variables, query }) =>
      new Observable((observer) => {
        // Noted before it runs, so refused operations are here as well: `addNote` with id 5 adds
        // `{ addNote: { id: 5 } }`.
        sent.push({ [operationName]: variables })
        if (isSubscriptionOperation(query)) return listen({ document: query, variableValues: variables }, observer)
        // This path returns no teardown, so giving up a query does not stop it in the tenant.
        // GraphQL errors arrive within the answer; a rejected promise goes to `observer.error`.
        tenant.execute({ query: print(query), variables, operationName }, userId, over).then(
          (answer) => {
            observer.next(answer as ApolloLink.Result)
            observer.complete()
          },
          (error) => observer.error(error),
        )
      }),
  )
  // Operations pass the links from left to right and answers come back the other way. The tenant's
  // link forwards nothing, so it has to stay last.
  const client = new ApolloClient({
    cache: createCache(),
    link: ApolloLink.from([secondTryLink, ...links, wholeAnswerLink, oddEntriesLink, link]),
  })
  const { languageMap } = tenant.data
  const { router, history } = createAppRouter({ inMemory: true, start })
  // Client, router and history are made outside this component, so drawing it again on a rerender
  // keeps them.
  const wrapper = ({ children }: { children: ReactNode }) => (
    <StaticSettingsProvider settings={{ app, theme: defaultTheme, languageMap, isAuthenticatedVersion: true }}>
      <ThemeProvider theme={defaultTheme}>
        <ApolloProvider client={client}>
          <AppRouter router={router} history={history} getUserConfirmation={() => {}}>
            <MessageBusContextProvider>
              <TranslationContextProvider>
                <FailureTextProvider>
                  <ToastProvider>
                    <ModalBodies value={extendedModalMap}>
                      <ModalProvider history={history}>{children}</ModalProvider>
                    </ModalBodies>
                  </ToastProvider>
                </FailureTextProvider>
              </TranslationContextProvider>
            </MessageBusContextProvider>
          </AppRouter>
        </ApolloProvider>
      </ThemeProvider>
    </StaticSettingsProvider>
  )
  return { ...render(elements, { wrapper }), tenant, client, history, sent }
}
