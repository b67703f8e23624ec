import type { WysiwigEditorProps } from 'kits/editor/WysiwigEditor'
import { lazyPart } from 'kits/loaders/lazyPart'
import { MissingPart } from 'kits/loaders/MissingPart'
import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { useHistory } from 'kits/router/AppRouter'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useMemo } from 'react'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { useSendChatAttachment } from '~/graphql/hooks/chat/chatHooksIndex'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useCachedLazySearch } from '~/graphql/hooks/search/searchHooksIndex'
import { useEditorSettings } from '~/graphql/hooks/settings/query/useEditorSettings'
import { SearchEntityType } from '~/types/typesIndex'
import { EditorPlace } from './EditorPlace'

/** Its text can be read before the editor comes. */
const renderPlace = (input: Partial<WysiwigEditorProps>) => {
  const { label, required, padded, hasDefaultMinHeight, hasMaxHeight, toolbarBottom, value, defaultValue } = input
  const text = value || defaultValue
  return (
    <EditorPlace {...{ label, required, padded, hasDefaultMinHeight, hasMaxHeight, toolbarBottom }}>
      {/* the editor shows no films for links, either */}
      {text && <MessageHTMLContent textContent={text} shouldEmbedLinks={undefined} />}
    </EditorPlace>
  )
}
const WysiwigEditor = lazyPart<WysiwigEditorProps>(() => import('~/_components/Wysiwyg'), renderPlace, {
  // what is begun in a plain field can be finished there
  Missing: (props) => (props.isBegun ? renderPlace(props) : <MissingPart {...props} />),
})

/** For screens that will need the editor soon. */
export function usePreparedEditor() {
  useEditorSettings()
  useFetchWhenIdle(WysiwigEditor)
}

interface CustomEditorProps
  extends Omit<
    WysiwigEditorProps,
    | 'customSettings'
    | 'history'
    | 'searchHashtag'
    | 'searchUser'
    | 'settings'
    | 'usePostHook'
    | 'useRoomHook'
    | 'useUploadAttachmentHook'
  > {
  /** Whose members can be mentioned, and where pasted files go. */
  roomId?: number
}

/** Writes rich text, with all that the client can do for it. */
export function CustomEditor({ roomId, ...input }: CustomEditorProps) {
  const { loading, data: customSettings } = useEditorSettings()
  const { settings } = useSettings()
  const history = useHistory()
  const { cachedSearch: searchUser } = useCachedLazySearch({ type: SearchEntityType.user, roomId })
  const { cachedSearch: searchHashtag } = useCachedLazySearch({ type: SearchEntityType.hashtag })
  // The upload notices run the hook: each has a state of its own, and outlives the editor.
  const useUploadAttachmentHook = useMemo(() => useSendChatAttachment.bind(null, { roomId }), [roomId])

  // beside the settings, not after them
  useEffect(() => {
    WysiwigEditor.fetchCode().catch(() => {}) // tried again when it is drawn
  }, [])

  if (loading && !customSettings) return renderPlace(input) // read again, they take nobody's editor away
  return (
    <WysiwigEditor
      {...input}
      {...{ customSettings, settings, history, searchUser, searchHashtag, useUploadAttachmentHook }}
      useRoomHook={useRoom}
      usePostHook={usePost}
    />
  )
}
