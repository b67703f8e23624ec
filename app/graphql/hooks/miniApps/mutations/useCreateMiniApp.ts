/*
 * Uploads a new app as a form and then looks it up in the account's list, as the upload's answer
 * isn't used. `createOnce` ties the two together and recognises an app by name and type.
 */
import { useApolloClient } from '@apollo/client/react'
import { GET_MINI_APPS } from '~/graphql/gql/src/miniApps/query/getMiniApps'
import { readShown, useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { useKeptAsMade } from '~/graphql/polyfill/useKeptAsMade'
import { readAllPages } from '~/graphql/polyfill/usePagedQuery'
import { useFormUpload } from './useFormUpload'

/** What the server can set up along with an app. */
export interface MiniAppExtras {
  wantsMySQL?: boolean
  wantsPostgresql?: boolean
  wantsTraining?: boolean
  wantsSupport?: boolean
  wantsChat?: boolean
}

interface NewMiniApp extends MiniAppExtras {
  accountId: number
  name: string
  /** The framework. */
  type: string
  /** The package of a front end. */
  sketch?: File
}

/**
 * Form parts are text, so a wish becomes '1' or '0'; one left undefined counts as '0'.
 */
const flag = (isWanted = false) => (isWanted ? '1' : '0')

export function useCreateMiniApp() {
  const { upload, ...state } = useFormUpload()
  const client = useApolloClient()
  // Reads every page, as a new app may stand on the last one.
  const readApps = ({ accountId }: NewMiniApp) => readAllPages(client, GET_MINI_APPS, { input: { accountId } }, 'apps')
  const keepAsMade = useKeptAsMade()
  const createOnce = useCreateOnce(
    (_, app: NewMiniApp) => readApps(app),
    ({ name, type }, sent) => name === sent.name && type === sent.type,
    readShown('GetMiniApps'),
  )
  /** The answer names no app: the new one is looked up, and it doesn't matter if that fails. */
  const createMiniApp = (app: NewMiniApp) => {
    // What remains in `wants` are the optional extras.
    const { accountId, name, type, sketch, ...wants } = app
    return createOnce(
      app,
      async (findMade) => {
        // `useFormUpload` appends the parts in the order of these keys, which the server relies
        // on, so don't sort them. Without a sketch `zip_frontend` is undefined and left out.
        await upload(`/apps/${accountId}/platform`, {
          app_name: name,
          type,
          wants_mysql: flag(wants.wantsMySQL),
          wants_postgresql: flag(wants.wantsPostgresql),
          wants_training: flag(wants.wantsTraining),
          wants_support: flag(wants.wantsSupport),
          wants_chat: flag(wants.wantsChat),
          zip_frontend: sketch,
        })
        // A failed lookup becomes undefined; passing the failure on would make a finished upload
        // look like a failed one.
        return readApps(app).then(findMade, () => undefined)
      },
      keepAsMade,
    )
  }
  return { createMiniApp, ...state }
}
