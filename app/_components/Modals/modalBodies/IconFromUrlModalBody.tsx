/*
 * Turns a pasted text into the address of an icon. Each change of the field starts a search for an
 * address; one that is found is kept, previewed and brings up the button to use it. Submitting the
 * form hands the address over and closes the dialog.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { type SyntheticEvent, useState } from 'react'
import { BodyHeading } from '~/_components/Modals/BodyHeading'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { findWebAddress } from '~/_helpers/findWebAddress'
import { Translate } from '~/_translate/Translate'

const Form = styled('form')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  width: '25rem',
  maxWidth: 'calc(100vw - 3rem)',
})
const Preview = styled('div')({ alignSelf: 'center' })

/**
 * The fallback glyph for the preview, the same object at each render.
 */
const noImage = { name: 'faUnlink' }

interface IconFromUrlModalBodyProps extends ModalBodyProps {
  onSelect?: (address: string) => void
}

/** Takes an icon from the web address in a pasted text. */
export function IconFromUrlModalBody({ onSelect, closeModal, titleId }: IconFromUrlModalBodyProps) {
  /** The last one found: it stays while the text holds none. */
  const [address, setAddress] = useState<string>()
  const look = async (text: string) => {
    const first = await findWebAddress(text) // in any case: answers come in the order of the changes
    const whole = text.trim()
    const found = /^https?:\/\/\S/i.test(whole) ? whole : first // a signed one may hold blanks and quotes
    if (found) setAddress(found)
  }
  // Without preventDefault the browser would send the form and load the page anew. The Enter key
  // can submit before any address is known, hence the check; the dialog then stays open.
  const submit = (event: SyntheticEvent) => {
    event.preventDefault()
    if (!address) return
    onSelect?.(address)
    closeModal()
  }
  // The key gives each address a preview of its own, so no state of the previous image is carried
  // over.
  return (
    <Form onSubmit={submit}>
      <BodyHeading as="h2" id={titleId}>
        <Translate id="from_url" />
      </BodyHeading>
      <Input autoFocus label="Paste your icon URL " onChange={({ target }) => void look(target.value)} />
      {address && (
        <Preview>
          <IconImageSvgPreview key={address} src={address} size={256} fallbackSvgIcon={noImage} />
        </Preview>
      )}
      <ModalButtons>
        <Button tertiary width="fit-content" text={<Translate id="cancel" />} onClick={closeModal} />
        {address && <Button width="fit-content" text={<Translate id="use_it" />} />}
      </ModalButtons>
    </Form>
  )
}
export default IconFromUrlModalBody
