import type { ComponentType, ReactNode } from 'react'

/** Makes a wrapper of a provider: it draws each element that it is given within a provider of its own. */
export const withProvider =
  (Provider: ComponentType<{ children: ReactNode }>) =>
  <Props extends object>(Component: ComponentType<Props>) =>
    function WithProvider(props: Props) {
      return (
        <Provider>
          <Component {...props} />
        </Provider>
      )
    }
