/*
 * Splits its properties in two: the services go into a context for whatever is rendered inside,
 * and the rest goes to the wrapped input.
 */
import { ModalProvider } from 'kits/editor/modals/modalIndex'
import { withInputWrapper } from 'kits/form-controls/formControlsIndex'
import type { AppHistory } from 'kits/router/history'
import type { ComponentProps } from 'react'
import { EditorInput } from './EditorInput'
import { type EditorServices, EditorServicesProvider } from './EditorServices'

/**
 * Wrapped once, outside the component: a wrapper made while rendering would be a new type each
 * time, and React would mount the field anew.
 */
const WrappedEditor = withInputWrapper(EditorInput)

export interface WysiwigEditorProps extends EditorServices, ComponentProps<typeof WrappedEditor> {
  history?: AppHistory
}

/** Writes rich text. What the app does for it comes in as properties. */
export function WysiwigEditor({
  settings,
  searchUser,
  searchHashtag,
  useUploadAttachmentHook,
  history,
  ...input
}: WysiwigEditorProps) {
  // Both stay undefined without settings. The caller's input properties are spread after them and
  // win.
  const { domain_name: appDomainName, app_icon_url: appIconUrl } = settings?.app ?? {}
  return (
    <ModalProvider history={history}>
      <EditorServicesProvider {...{ settings, searchUser, searchHashtag, useUploadAttachmentHook }}>
        <WrappedEditor {...{ appDomainName, appIconUrl }} {...input} WholeEditor={WysiwigEditor} />
      </EditorServicesProvider>
    </ModalProvider>
  )
}
