/*
 * Tries the icon pickers, the image cropper and the file attachment modal, printing what the
 * pickers and the cropper report. Their values live in state here and, except for the Font Awesome
 * picker, go back in as props. The modal instead gets a hook through which it can upload.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { SvgIconRecord } from 'kits/icons/iconIndex'
import { useState } from 'react'
import { FontAwesomePicker, IconPickerWithUpload } from '~/_components/IconPicker/iconPickerIndex'
import { ImageCropSelectorWithPreview } from '~/_components/ImageCropSelector/imageCropSelectorIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { uploadFile } from '~/_helpers/uploadFile'
import { Code } from '../Code'
import { Section } from '../Section'

/**
 * Passed to the modal uncalled. Being a hook, it keeps its loading and error state in whichever
 * component calls it, not in this section.
 */
function useUploadAttachmentHook() {
  const [loading, setLoading] = useState(false)
  const [error, setError] = useState<unknown>()
  // A failed upload is caught into `error`, so this promise resolves all the same and loading ends
  // in both cases. Callers must look at `error` to tell failure from success.
  const sendAttachment = async (file: File) => {
    setLoading(true)
    await uploadFile({ file, uploadRelativePath: '/v2/attachments.json', fileKey: 'attachment' }).catch(setError)
    setLoading(false)
  }
  return { sendAttachment, loading, error }
}

export function IconPickersSection() {
  const { openModal } = useModal()
  /** All that the picker reported. */
  const [icons, setIcons] = useState<{ address: string | null; svgIcon?: SvgIconRecord }[]>([])
  // For a file such as `logo.png` the name reads "logo.png, image/png". Reverting resets name and
  // address together, and `isPicked` follows from the address.
  const [picked, setPicked] = useState({ name: '', url: '' })
  const [name, setName] = useState('')
  // The newest report is the picker's current value, while the whole list is printed. With no
  // report yet, `at(-1)` gives undefined, hence the optional chaining below.
  const icon = icons.at(-1)
  return (
    <Section title="Icon pickers">
      <IconPickerWithUpload
        iconUrl={icon?.address}
        svgIcon={icon?.svgIcon}
        onChange={(address, svgIcon) => setIcons((before) => [...before, { address, svgIcon }])}
      />
      <Code value={icons} />
      <FontAwesomePicker onSelect={setName} />
      <Code value={name} />
      <ImageCropSelectorWithPreview
        label="App icon"
        buttonText="Choose icon"
        infoText="At least 512 by 512 px"
        width={512}
        height={512}
        scale={4}
        accept="image/*"
        type="icon"
        rounded
        url={picked.url}
        isPicked={!!picked.url}
        onChange={(file, url) => setPicked({ name: `${file.name}, ${file.type}`, url })}
        onRevert={() => setPicked({ name: '', url: '' })}
      />
      <Code value={picked.name} />
      <Button
        secondary
        text="Attach files"
        onClick={() => openModal(ModalTypes.attachFile, { title: 'Add attachment' }, { useUploadAttachmentHook })}
      />
    </Section>
  )
}
