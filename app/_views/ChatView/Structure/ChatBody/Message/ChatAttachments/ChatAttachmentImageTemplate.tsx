/*
 * Shows an image attachment in a frame whose width is worked out from the sizes that come with the
 * attachment. With a url, a click on the picture opens the image preview modal on that url. A hint
 * about this lies over the picture's lower left corner and appears while the frame is hovered or
 * holds the focus. Without a url there is neither a click handler nor a hint.
 */
import { faUpRightAndDownLeftFromCenter } from '@fortawesome/free-solid-svg-icons/faUpRightAndDownLeftFromCenter'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { ImagePreloader } from '~/_components/ImagePreloader/ImagePreloader'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import type { ChatAttachmentTemplateProps } from './ChatAttachmentTemplate'

/**
 * The selector takes direct children, so the hint has to stay a child of the frame and keep its
 * class name; otherwise it stays at opacity 0.
 */
const Frame = styled('div')({
  position: 'relative',
  maxWidth: '100%',
  '&:is(:hover, :focus-within) > .image-template-footer': { opacity: 1 },
})
/** Clicks go through it to the image. */
const Hint = styled(T7)(({ theme: { color } }) => ({
  position: 'absolute',
  bottom: 0,
  left: 0,
  display: 'flex',
  alignItems: 'center',
  maxWidth: '100%',
  paddingLeft: '0.5rem',
  borderRadius: '0 6px',
  background: color.primary,
  color: color.primaryText,
  opacity: 0,
  transition: 'opacity 200ms',
  pointerEvents: 'none',
  '& > .icon': { fontSize: '0.75rem' },
}))

/** As wide as the image, which is half as large as it could be; of unknown ones as wide as most. */
const widthOf = ({ width, height }: { width?: number; height?: number } = {}) =>
  width && height ? (width * Math.min(1, 400 / height)) / 2 : 320

/**
 * The width of 800 by 800 pixels is 800 * (400 / 800) / 2 = 200; 600 by 300 is not scaled up and
 * gives 600 / 2 = 300. A missing or zero size gives 320. Null properties are turned into
 * undefined, because the default of widthOf applies to undefined alone and taking null apart would
 * throw.
 */
export function ChatAttachmentImageTemplate({ attachment }: ChatAttachmentTemplateProps) {
  const { name, url, typeSpecificProps } = attachment
  const { openModal } = useModal()
  const open = () => openModal(ModalTypes.imagePreview, { noPadding: true }, { src: url ?? '' })
  return (
    <Frame style={{ width: widthOf(typeSpecificProps ?? undefined) }}>
      <ImagePreloader
        src={url ?? ''}
        alt={name ?? undefined}
        height={typeSpecificProps?.height}
        width={typeSpecificProps?.width}
        halfDimensions
        onClick={url ? open : undefined}
      />
      {url && (
        <Hint className="image-template-footer">
          <Translate id="click_to_view_new_tab" />
          <Icon icon={faUpRightAndDownLeftFromCenter} size={1.5} />
        </Hint>
      )}
    </Frame>
  )
}
