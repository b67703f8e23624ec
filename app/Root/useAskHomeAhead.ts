import { useApolloClient } from '@apollo/client/react'
import { useHistory } from 'kits/router/AppRouter'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useEffectEvent, useState } from 'react'
import { GET_USER_CLIENT_SETTING } from '~/graphql/gql/src/users/query/getUserClientSetting'
import { askHomePageAhead } from '~/plugins/HomePage/askHomePageAhead'
import { askFeedAhead, isAtFeed } from './askFirst'
import { fetchFonts } from './Fonts'

/**
 * Sends what the home feed waits for beside what the frame waits for, when the client is opened there. Returns whether the
 * member's settings for it are still to come.
 */
export function useAskHomeAhead() {
  const client = useApolloClient()
  const { app_logo } = useAppSettings()
  const history = useHistory()
  const [isAsking, setAsking] = useState(true)
  const ask = useEffectEvent(() => {
    if (!isAtFeed(history.location)) return setAsking(false)
    const settings = client.query({ query: GET_USER_CLIENT_SETTING })
    settings.catch(() => {}).finally(() => setAsking(false)) // asked again by who needs them
    askFeedAhead(client)
    askHomePageAhead(client).catch(() => {}) // asked for again when it is drawn
    // Behind all questions, while the page waits for their answers anyway.
    setTimeout(() => {
      fetchFonts()
      if (app_logo) new Image().src = app_logo // what stands below it would be pushed down
    })
  })
  // Only once: after a change of client, the list itself asks when its news have come back.
  useEffect(() => ask(), [])
  return isAsking
}
