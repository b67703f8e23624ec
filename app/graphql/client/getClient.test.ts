import { gql } from '@apollo/client'
import { setCookie } from 'kits/session-native/keyStore'
import type { AppSettings } from 'kits/settings-theme/settings/types'
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import { listen } from '../../../tenant/src/listen'
import { getClient } from './getClient'

let server: Awaited<ReturnType<typeof listen>>
beforeAll(async () => {
  server = await listen('dist')
})
afterAll(() => server.stop())
beforeEach(() => {
  const keys = server.tenant.sessions.open(1)
  setCookie('session_key', keys.session_key)
  setCookie('shared_key', keys.shared_key)
})

const settings = () => server.tenant.data.appSettings as AppSettings
const LANGUAGES = gql`query Languages { getAvailableLanguages { id code languageMap } }`

test('a query', async () => {
  const { client } = await getClient({ appSettings: settings() })
  const { data } = await client.query({ query: LANGUAGES })
  expect(data).toBe(1)
})
