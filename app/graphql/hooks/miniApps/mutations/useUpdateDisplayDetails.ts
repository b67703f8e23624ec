import { enumeration } from '~/types/enumeration'
import { useFormUpload } from './useFormUpload'

/** How a mini app opens: in a window of its own, over the whole screen, or in a dialog. */
export const ScreenType = enumeration('external', 'wide', 'modal')
export type ScreenType = keyof typeof ScreenType

interface DisplayDetails {
  accountId: number
  miniappId: number
  name: string
  /** Empty beside a file. */
  iconUrl: string
  iconFile?: File
  screenType: string
}

/** Sets how members see a mini app. */
export function useUpdateDisplayDetails() {
  const { upload, ...state } = useFormUpload()
  const updateDisplayDetails = ({ accountId, miniappId, name, iconUrl, iconFile, screenType }: DisplayDetails) =>
    upload(`/miniapp_information/${accountId}/platform/${miniappId}`, {
      title: name,
      iconUrl,
      screenType,
      icon: iconFile ?? '', // the server expects the part, be it without a file
    })
  return { updateDisplayDetails, ...state }
}
