import { ConnectedFrame } from 'kits/connected-pages/ConnectedFrame'
import { Loader } from 'kits/loaders/loaderIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { ErrorPage } from 'kits/settings-theme/errors/ErrorPage'
import { useMemo, useState } from 'react'
import { getPluginUrl } from '~/_helpers/getPluginUrl'
import type { PhraseError } from '~/_translate/PhraseError'
import type { Plugin } from '~/graphql/hooks/plugins/pluginsHooksIndex'

interface PluginPageProps {
  /** The first one's page is shown. */
  plugins: Plugin[]
  /** Said where its settings name no page. */
  addressMissing: PhraseError
}

/** An outside page that fills its place, and may speak to the client. */
export function PluginPage({ plugins, addressMissing }: PluginPageProps) {
  const [isLoading, setIsLoading] = useState(true)
  // Not at each drawing: with another key in its address the page would load anew under the member's hands.
  const address = useMemo(() => {
    const { url, sendSession } = plugins[0]?.typeSpecificProps ?? {}
    return getPluginUrl({ baseUrl: url, sendSession })
  }, [plugins])

  if (!address)
    return (
      <ErrorPage>
        <ErrorMessageBox error={addressMissing} />
      </ErrorPage>
    )
  return (
    <>
      {isLoading && <Loader size={90} />}
      {/* A frame that is led on would need one "back" for each address. */}
      <ConnectedFrame key={address} title="HomeScreen" src={address} onLoad={() => setIsLoading(false)} />
    </>
  )
}
