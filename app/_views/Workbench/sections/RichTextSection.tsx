/*
 * Shows a stored rich text and switches to an editor to change it. Two pieces of state steer it:
 * the text as loaded, and the draft, whose presence means that the editor is open. Saving sends
 * the draft, loads the text again and closes the editor last, so the reader sees what the server
 * returns and not the draft.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { InlineAttachment } from 'kits/content/ContentRendererOptions'
import { Row } from 'kits/settings-theme/themeIndex'
import { useCallback, useEffect, useState } from 'react'
import { CustomEditor } from '~/_components/FormElements/RichTextEditor/customEditorIndex'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { getRestClient } from '~/_helpers/getRestClient'
import { Section } from '../Section'

interface StoredText {
  body: string
  attachments: InlineAttachment[]
}

/** A text that the tenant keeps: members read it, and open the editor to change it. */
export function RichTextSection() {
  const [stored, setStored] = useState<StoredText>()
  // Undefined means reading. An empty string is still a draft, which is why the code below
  // compares with `undefined`: a test for truthiness would close the editor once all text is
  // deleted.
  const [draft, setDraft] = useState<string>()

  // The empty dependency list keeps the function the same between renders. The effect depends on
  // it, and would otherwise load again after each render that the loading itself causes.
  const load = useCallback(async () => {
    setStored(undefined) // nobody edits the text from before
    setStored(await getRestClient().get('/workbench/text.json'))
  }, [])
  // `void` makes the effect return undefined. React takes what an effect returns for a cleanup
  // function, and a promise is none.
  useEffect(() => void load(), [load])
  const save = async () => {
    // Only the body is sent; the attachments come back with the next load. If the request is
    // rejected, the lines after it don't run and the draft stays in the editor.
    await getRestClient().put('/workbench/text.json', { body: draft })
    await load()
    // Last, so that the editor gives way when the new text is already there.
    setDraft(undefined)
  }

  return (
    <Section title="Rich text" isWide>
      {draft === undefined ? (
        <>
          <article>
            <MessageHTMLContent textContent={stored?.body} inlineAttachments={stored?.attachments} />
          </article>
          <Row>
            <Button text="Edit" width="fit-content" disabled={!stored} onClick={() => setDraft(stored?.body)} />
            <Button text="Reload" secondary width="fit-content" onClick={load} />
          </Row>
        </>
      ) : (
        <>
          <CustomEditor
            label="Text"
            value={draft}
            onChange={setDraft}
            roomId={1}
            autofocus="always"
            pluginConfig={{ imageEnabled: false }} // nobody here would store a pasted one
          />
          <Row>
            <Button text="Save" width="fit-content" onClick={save} />
          </Row>
        </>
      )}
    </Section>
  )
}
