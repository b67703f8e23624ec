import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { useFailedPictures } from 'kits/react-tools/failedPictures'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { Row, styled, T6, TextBody } from 'kits/settings-theme/themeIndex'
import { type RefObject, useId, useRef } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

const Layer = styled('div')(({ theme }) => ({
  position: 'absolute',
  inset: 0,
  boxSizing: 'border-box',
  padding: '0 0.5rem 0.5rem',
  overflow: 'auto',
  background: theme.color.white,
  '&:focus': { outline: 'none' },
}))
const Pictures = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(4, minmax(0, 5.625rem))',
  justifyContent: 'space-between',
  gap: '0.5rem',
})
const Choice = styled('button')(({ theme: { color, focusVisible } }) => ({
  padding: 0,
  border: 0,
  borderRadius: 6,
  background: color.neutral[200],
  cursor: 'pointer',
  '&:focus-visible': focusVisible,
  '&[aria-pressed=true]': { boxShadow: `0 0 0 3px ${color.primary}` },
}))
const Picture = styled('img')({
  display: 'block',
  width: '100%',
  height: '4rem',
  borderRadius: 6,
  objectFit: 'cover',
})

interface ThumbnailProps {
  src: string
  name: string
  isChosen: boolean
  autoFocus: boolean
  onClick: () => void
  onBroken: () => void
  /** Takes the focus over from a picture that goes. */
  around: RefObject<HTMLElement | null>
}
const Thumbnail = ({ src, name, isChosen, autoFocus, onClick, onBroken, around }: ThumbnailProps) => (
  <Choice
    ref={usePassedFocus(around)}
    type="button"
    aria-label={name}
    aria-pressed={isChosen}
    autoFocus={autoFocus}
    onClick={onClick}
  >
    <Picture src={src} alt="" draggable={false} onError={onBroken} />
  </Choice>
)

interface ThumbnailPickerProps {
  thumbnails: string[]
  chosen?: string
  onChoose?: (address: string) => void
  onClose: () => void
}

/** Lies over a film, and lets its author choose one of the film's pictures. */
export function ThumbnailPicker({ thumbnails, chosen, onChoose, onClose }: ThumbnailPickerProps) {
  const [broken, noteBroken] = useFailedPictures()
  const layer = useRef<HTMLDivElement>(null)
  const titleId = useId()
  const close = useTranslate({ id: 'close', defaultText: 'Close' })
  const picture = useTranslate({ id: 'picture', defaultText: 'Picture' })
  const focused = Math.max(thumbnails.indexOf(chosen ?? ''), 0)
  const pictures = thumbnails
    .map((address, index) => ({ address, index }))
    .filter(({ address }) => !broken.includes(address))
  return (
    <Layer
      ref={layer}
      role="dialog"
      aria-labelledby={titleId}
      tabIndex={-1}
      onKeyDown={(event) => {
        if (event.key !== 'Escape') return
        event.stopPropagation() // a dialog around stays
        onClose()
      }}
    >
      <Row justify="space-between">
        <T6 id={titleId}>
          <Translate id="pick_thumbnail" defaultText="Pick thumbnail" />
        </T6>
        <Icon icon={faXmark} label={close} onClick={onClose} />
      </Row>
      {pictures.length ? (
        <Pictures>
          {pictures.map(({ address, index }) => (
            <Thumbnail
              key={address}
              src={address}
              name={`${picture} ${index + 1}`}
              isChosen={address === chosen}
              autoFocus={index === focused}
              onClick={() => {
                onClose()
                onChoose?.(address)
              }}
              onBroken={() => noteBroken(address)}
              around={layer}
            />
          ))}
        </Pictures>
      ) : (
        <TextBody role="status">
          <Translate id="thumbnails_missing" defaultText="The pictures could not be loaded." />
        </TextBody>
      )}
    </Layer>
  )
}
