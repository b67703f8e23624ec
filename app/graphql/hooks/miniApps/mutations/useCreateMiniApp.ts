import { useFormUpload } from './useFormUpload'

interface NewMiniApp {
  accountId: string
  name: string
  /** The framework. */
  type: string
  wantsMySQL: boolean
  wantsPostgresql: boolean
  wantsTraining: boolean
  wantsSupport: boolean
  wantsChat: boolean
  /** The package of a front end. */
  sketch?: File
}

const flag = (isWanted: boolean) => (isWanted ? '1' : '0')

export function useCreateMiniApp() {
  const { upload, ...state } = useFormUpload()
  const createMiniApp = ({ accountId, name, type, sketch, ...wants }: NewMiniApp) =>
    upload(`/apps/${accountId}/platform`, {
      app_name: name,
      type,
      wants_mysql: flag(wants.wantsMySQL),
      wants_postgresql: flag(wants.wantsPostgresql),
      wants_training: flag(wants.wantsTraining),
      wants_support: flag(wants.wantsSupport),
      wants_chat: flag(wants.wantsChat),
      zip_frontend: sketch,
    })
  return { createMiniApp, ...state }
}
