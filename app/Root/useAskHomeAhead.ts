import { useApolloClient } from '@apollo/client/react'
import { useHistory } from 'kits/router/AppRouter'
import { useEffect, useEffectEvent, useState } from 'react'
import { guessTimezone } from '~/_helpers/time/guessTimezone'
import { GET_USER_CLIENT_SETTING } from '~/graphql/gql/src/users/query/getUserClientSetting'
import { askFeedAhead, isAtFeed } from './askFirst'

/**
 * Sends what the home feed waits for beside what the frame waits for, when the client is opened there. Returns whether the
 * member's settings for it are still to come.
 */
export function useAskHomeAhead() {
  const client = useApolloClient()
  const history = useHistory()
  const [isAsking, setAsking] = useState(true)
  const ask = useEffectEvent(() => {
    if (!isAtFeed(history.location)) return setAsking(false)
    const settings = client.query({ query: GET_USER_CLIENT_SETTING })
    settings.catch(() => {}).finally(() => setAsking(false)) // asked again by who needs them
    askFeedAhead(client)
    setTimeout(guessTimezone) // the first date of a page takes long, and here it waits anyway
  })
  // Only once: after a change of client, the list itself asks when its news have come back.
  useEffect(() => ask(), [])
  return isAsking
}
