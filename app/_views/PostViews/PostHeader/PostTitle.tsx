/*
 * Shows the title as the page's heading in the view mode and the field for it in the others. The
 * saved title goes through the translation first, and its character references are decoded last,
 * just before it is drawn.
 */
import { decodeReferences } from 'kits/content/decodeReferences'
import { usePrevious } from 'kits/react-tools/usePrevious'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef } from 'react'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { useTranslatedText } from '~/_components/Post/TranslatedPost/TranslatedPostContext'
import { PostTitleField } from '../PostEditing/writtenParts'

const Title = styled(T3)({ overflowWrap: 'anywhere' })

/** The title, or the field for it. When an edit has ended the keyboard goes on here: its own buttons are gone. */
export function PostTitle() {
  const { title, isRead } = usePostContextState(({ saved, mode }) => ({
    title: saved && (saved.content?.title ?? ''),
    isRead: mode === ModeTypes.view,
  }))
  const shown = useTranslatedText(title, (post) => post.title)
  const heading = useRef<HTMLHeadingElement>(null)
  const wasRead = usePrevious(isRead)
  // Focus moves only from an edit back to reading, and only if it has fallen to the body. Whoever
  // has already focused something else isn't pulled away. The comparison with false leaves out a
  // render without an earlier mode.
  useEffect(() => {
    if (isRead && wasRead === false && document.activeElement === document.body)
      heading.current?.focus({ preventScroll: true })
  }, [isRead, wasRead])

  // Comes before the test of the mode, so a null text keeps the field away as well as the heading.
  if (shown === null) return null
  if (!isRead) return <PostTitleField />
  return (
    <Title as="h1" ref={heading} tabIndex={-1}>
      {decodeReferences(shown)}
    </Title>
  )
}
