import { useApolloClient } from '@apollo/client/react'
import { askForFailedPictures } from 'kits/react-tools/failedPictures'
import { useEffect } from 'react'
import { readLostAgain } from '~/graphql/client/readLostAgain'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { readAfterLoss } from '~/graphql/polyfill/readAfterLoss'

/** What has failed on a bad line comes once the server is there again, and nobody has to load the page anew. */
export function useCompletedPage() {
  const client = useApolloClient()
  useEffect(() => {
    const completePage = () => {
      askForFailedPictures()
      readLostAgain(client)
    }
    return onReconnect(completePage)
  }, [client])
  useEffect(() => readAfterLoss(client), [client])
}
