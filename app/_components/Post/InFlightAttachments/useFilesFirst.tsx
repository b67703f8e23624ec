import { TextButton } from 'kits/buttons/TextButton'
import { useLatest } from 'kits/react-tools/useLatest'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { type MouseEvent, useEffect, useRef, useState } from 'react'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { Translate } from '~/_translate/Translate'
import { showUnfinishedUpload } from './showUnfinishedUpload'

const showFile = ({ currentTarget }: MouseEvent) =>
  showUnfinishedUpload(currentTarget.closest('[role=dialog]') ?? undefined)

function UnfinishedFiles() {
  const box = useRef<HTMLDivElement>(null)
  useEffect(() => {
    // the message would push the button below it out of sight, and its own end too
    box.current!.parentElement!.scrollIntoView({ block: 'nearest' })
  }, [])
  return (
    <ErrorMessageBox ref={box}>
      <Translate id="pending_comment_uploads_error" />{' '}
      <TextButton type="button" onClick={showFile}>
        <Translate id="show_unfinished_upload" defaultText="Show file" />
      </TextButton>
    </ErrorMessageBox>
  )
}

/**
 * For a button that publishes the post around, or what `hasPending` is told of: while files are on their way, a press only
 * shows the `notice` of them. What was changed of their chapters is saved before.
 */
export function useFilesFirst(publish: () => void, hasPending?: boolean) {
  const post = usePostContextStore()
  const hasPendingUploads = usePostContextState((state) => hasPending ?? state.hasPendingUploads)
  const latest = useLatest(hasPendingUploads)
  const [isTooEarly, setIsTooEarly] = useState(false)
  useOnChange(hasPendingUploads, () => setIsTooEarly(false))
  const publishWithFiles = async () => {
    if (latest.current) return setIsTooEarly(true)
    if (!(await post.get().saveChapters())) return
    if (latest.current) return setIsTooEarly(true) // files may have been added meanwhile
    publish()
  }
  return { publishWithFiles, notice: isTooEarly && <UnfinishedFiles /> }
}
