/*
 * Puts the post editor's tabs under a header that reacts to scrolling, with the post's state
 * coming from the provider wrapped around the component. `type` only proposes the tab to start
 * with; from then on each tab change writes into the post store whether the post is private.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { usePreparedEditor } from '~/_components/FormElements/RichTextEditor/CustomEditor'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { PostType } from '~/_components/Post/PostType'
import { ScrollAdjustableTabHeader } from '~/_components/ScrollAdjustableTabHeader'
import { AddPostHeader } from './AddPostHeader'
import { PRIVATE_TAB, useAddPostTabs } from './useAddPostTabs'
import { withPostContextProvider } from './withPostContextProvider'

/**
 * Created once, so the element keeps its identity and React can skip it when AddPost renders
 * again.
 */
const header = <AddPostHeader />

/** Where members write: a post for a room, or a private one. */
export default withPostContextProvider(function AddPost({ type, hideTabs }) {
  const post = usePostContextStore()
  const { tabs, selected } = useAddPostTabs({ defaultSelected: type === PostType.Private ? 1 : 0 })
  usePreparedEditor() // while the member picks the room
  const handelOnTabChange = (id: string) => post.get().setIsPrivate(id === PRIVATE_TAB)
  return (
    <ErrorBoundary>
      <ScrollAdjustableTabHeader
        headerComponent={header}
        tabs={tabs}
        defaultSelected={selected}
        hideTabs={hideTabs}
        onTabChange={handelOnTabChange}
      />
    </ErrorBoundary>
  )
})
