import { faCloudArrowUp } from '@fortawesome/free-solid-svg-icons/faCloudArrowUp'
import { Icon } from 'kits/icons/iconIndex'
import { isMobile } from 'kits/session-native/device'
import { useUniversalDropzone } from 'kits/session-native/NativeContext/useUniversalDropzone'
import { nativeShell } from 'kits/session-native/nativeShell'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { Ref } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import type { PickedFile } from '~/graphql/hooks/posts/mutations/startUpload'

const Area = styled('div')(({ theme: { color } }) => ({
  position: 'relative',
  '&[data-cover]': { position: 'absolute', zIndex: 2, inset: 0, background: color.white },
}))
const Zone = styled('button')(({ theme: { color, focusVisible } }) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  gap: '0.25rem',
  boxSizing: 'border-box',
  width: '100%',
  minHeight: '5rem',
  padding: '0.25rem 0.5rem',
  border: `2px dashed ${color.neutral[300]}`,
  borderRadius: 6,
  background: 'none',
  color: color.neutral[500],
  cursor: 'pointer',
  transition: 'background-color 150ms, border-color 150ms',
  '&[data-flat]': { minHeight: '2.5rem', padding: '0 0.5rem' },
  '[data-cover] > &': { height: '100%' },
  '&[data-active]': { borderColor: color.primary, background: color.neutral[50] },
  '@media (hover: hover)': { '&:hover': { borderColor: color.primary, background: color.neutral[50] } },
  '&:focus-visible': focusVisible,
}))

interface FileDropzoneProps {
  onDrop: (files: PickedFile[]) => void
  /** MIME types, as in "image/*"; others are ignored. */
  accept?: string
  /** One line high, as on phones. */
  isFlat?: boolean
  /** Only while a file is dragged over the page it is there, and covers the element around it. */
  isCover?: boolean
  ref?: Ref<HTMLButtonElement>
}

/** Takes files that are dropped on it, picked in the device's dialog or, where only pictures or films fit, made by the phone's camera. */
export function FileDropzone({ onDrop, accept, isFlat = isMobile(), isCover = false, ref }: FileDropzoneProps) {
  const { getInputProps, rootProps, isDragActive, isDragGlobal, open } = useUniversalDropzone({
    accept,
    callback: onDrop,
    noClick: true, // the button does that, for the keyboard too
    noKeyboard: true,
  })
  const { openModal } = useModal()
  const askForSource = () => {
    const title = <Translate id="add_attachment" defaultText="Add attachment" />
    openModal(ModalTypes.captureFile, { title, width: '14rem' }, { accept, callback: onDrop })
  }
  return (
    <Area {...rootProps} data-cover={isCover || undefined} hidden={isCover && !isDragGlobal}>
      <input {...getInputProps()} aria-hidden />
      <Zone
        type="button"
        ref={ref}
        onClick={accept && nativeShell().capture ? askForSource : open}
        data-active={isDragActive || undefined}
        data-flat={isFlat || undefined}
      >
        <Icon icon={faCloudArrowUp} />
        <T6>{isMobile() ? 'Click here to select files' : 'Click to select or drop files here'}</T6>
      </Zone>
    </Area>
  )
}
