import type { UseUploadAttachment } from 'kits/editor/attachments/FileItem'
import type { Settings } from 'kits/settings-theme/settingsIndex'
import { createContext, type ReactNode, useContext, useMemo } from 'react'

/** What the menus of the editor offer: a member with an alias in its properties, or a tag by its label. */
export interface EditorEntity {
  id: string
  label?: string | null
  // biome-ignore lint/suspicious/noExplicitAny: each kind has its own record
  typeSpecificProps?: any
}

/** What the app does for the editor. */
export interface EditorServices {
  settings?: Settings
  searchUser?: (text: string) => Promise<EditorEntity[]>
  searchHashtag?: (text: string) => Promise<EditorEntity[]>
  useUploadAttachmentHook?: UseUploadAttachment
}

const Services = createContext<EditorServices | undefined>(undefined)

export function EditorServicesProvider({ children, ...services }: EditorServices & { children: ReactNode }) {
  const { settings, searchUser, searchHashtag, useUploadAttachmentHook } = services
  const record = useMemo(
    () => ({ settings, searchUser, searchHashtag, useUploadAttachmentHook }),
    [settings, searchUser, searchHashtag, useUploadAttachmentHook],
  )
  return <Services value={record}>{children}</Services>
}

/** Nothing outside every provider. */
export const useEditorServices = () => useContext(Services)
