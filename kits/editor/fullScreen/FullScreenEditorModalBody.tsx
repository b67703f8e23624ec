/*
 * Shows the editor and a preview of its content side by side in a modal. The component keeps the
 * HTML in its own state: a change goes there and to the caller's onChange, then back to the editor
 * as its value, and a little later to the preview. The editor and the close button end the modal
 * through the same closeModal.
 */
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { HTMLContent } from 'kits/content/HTMLContent'
import { picturesToStore } from 'kits/content/HTMLContentContainer'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Icon } from 'kits/icons/iconIndex'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { useDeferredValue, useState } from 'react'
import type { EditorInputProps } from '../EditorInput'
import { FullScreenEditorPane } from './FullScreenEditorPane'

/**
 * Being positioned, the row is also what the close button measures its top and right from.
 */
const Row = styled('div')(({ theme }) => ({
  position: 'absolute',
  inset: '0.25rem',
  display: 'flex',
  overflow: 'hidden',
  border: `2px solid ${theme.color.neutral[600]}`,
  borderRadius: '0.375rem',
}))
/**
 * The pane takes a share of the free width but doesn't shrink below 16rem; whatever is larger
 * scrolls inside it.
 */
const Preview = styled('div')(({ theme }) => ({
  flex: '1 0 16rem',
  boxSizing: 'border-box',
  width: 0, // its content never widens it
  overflow: 'auto',
  padding: '3rem 0.5rem 0.5rem', // its text begins beside that of the editor, clear of the close button
  borderLeft: `1px solid ${theme.color.neutral[300]}`,
  '& > div': { maxWidth: '37.5rem', margin: '0 auto' },
  '&[data-stores-images]': picturesToStore,
}))
/**
 * The doubled ampersand raises the specificity, so that these rules win over single-class styles
 * of the icon itself.
 */
const Close = styled('div')(({ theme }) => ({
  position: 'absolute',
  top: '0.5rem',
  right: '0.5rem',
  border: `2px solid ${theme.color.white}`,
  borderRadius: '50%',
  background: theme.color.neutral[600],
  '&& .icon': { borderRadius: '50%', color: theme.color.white },
}))

/**
 * WholeEditor becomes mandatory here, because the component renders it without checking for it.
 */
type FullScreenEditorModalBodyProps = EditorInputProps &
  ModalBodyProps &
  Required<Pick<EditorInputProps, 'WholeEditor'>>

/** The editor beside what readers will see. */
export default function FullScreenEditorModalBody({
  WholeEditor: Editor,
  value = '',
  onChange,
  closeModal,
  titleId: _,
  id: __,
  ...editor
}: FullScreenEditorModalBodyProps) {
  // The prop only gives the starting text. A value that changes while the modal is open isn't
  // taken up.
  const [html, setHTML] = useState(value)
  const previewed = useDeferredValue(html) // typing goes first
  // The preview needs these four as well; they stay in editor, so the spread below still hands
  // them to the editor.
  const { appDomainName, appIconUrl, useRoomHook, usePostHook } = editor
  const handleChange = (changed: string) => {
    setHTML(changed)
    onChange?.(changed)
  }
  // Props after the spread win over those of the same name from the caller. For
  // data-stores-images, undefined leaves the attribute out, whereas React would write false as
  // "false" and the attribute selector of Preview would still match.
  return (
    <Row>
      <FullScreenEditorPane>
        <Editor
          {...editor}
          fullScreen
          hasDefaultMinHeight
          autofocus="always"
          value={html}
          onChange={handleChange}
          closeModal={closeModal}
        />
      </FullScreenEditorPane>
      <Preview data-stores-images={!!editor.onImageInsert || undefined}>
        <div>
          <HTMLContent
            textContent={previewed}
            shouldEmbedLinks="inline"
            {...{ appDomainName, appIconUrl, useRoomHook, usePostHook }}
          />
        </div>
      </Preview>
      <Close>
        <Icon icon={faXmark} size={2} label={useText('close', 'Close')} onClick={closeModal} />
      </Close>
    </Row>
  )
}
