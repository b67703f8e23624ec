import { faEyeSlash } from '@fortawesome/free-solid-svg-icons/faEyeSlash'
import { faPaintbrush } from '@fortawesome/free-solid-svg-icons/faPaintbrush'
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf } from 'kits/icons/glyphs/IconDefinition'
import { styled } from 'kits/settings-theme/themeIndex'
import { type MouseEvent, type ReactNode, useState } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { ShowHideRule } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { StyledBox } from './StyledBox'

const Container = styled('div')({ position: 'relative', pointerEvents: 'auto' })

const Outline = styled('div')(({ theme: { color } }) => ({
  position: 'absolute',
  inset: -4,
  '&.inner': { inset: 4 },
  zIndex: 1001,
  boxSizing: 'border-box',
  border: `2px dashed ${color.neutral[400]}`,
  borderRadius: '0.375rem',
  '&:hover': { background: 'rgba(0, 0, 0, 0.12)' },
}))

const EditButton = styled('button')(({ theme: { color, focusVisible } }) => ({
  position: 'absolute',
  top: '-0.5rem',
  right: '-0.5rem',
  '&.inner': { top: '50%', right: '50%', transform: 'translate(50%, -50%)' },
  zIndex: 1002,
  display: 'flex',
  gap: '0.5rem',
  padding: '0.25rem',
  border: `2px solid ${color.white}`,
  borderRadius: '0.375rem',
  background: color.neutral[600],
  color: color.white,
  cursor: 'pointer',
  '&:focus-visible': focusVisible,
  // room for a thumb
  '&::after': { content: '""', position: 'absolute', inset: '-0.5rem 0' },
}))

interface ShowHideWrapperEditModeProps {
  id: string
  setting?: ShowHideRule | null
  variant?: 'inner' | 'outer'
  children: ReactNode
}

/** Draws an element for everybody, under an outline and a button that opens its rule. */
export function ShowHideWrapperEditMode({ id, setting, variant, children }: ShowHideWrapperEditModeProps) {
  const [isCovered, setIsCovered] = useState(true)
  const { openModal } = useModal()
  const title = useTranslate({ id: 'show_hide_theme_settings' })

  /** What lies around the element, a link for instance, isn't meant. */
  const keepClick = (event: MouseEvent) => {
    event.preventDefault()
    event.stopPropagation()
  }
  const openRule = (event: MouseEvent) => {
    keepClick(event)
    openModal(ModalTypes.showHide, { title: <Translate id="show_hide_theme_settings" /> }, { id })
  }
  const uncover = (event: MouseEvent) => {
    keepClick(event) // elements around this one stay covered
    setIsCovered(false)
  }
  const place = variant === 'inner' ? 'inner' : undefined
  return (
    <Container>
      <StyledBox customCSS={setting?.customCSS}>{children}</StyledBox>
      {isCovered && (
        <>
          <Outline className={place} onClick={keepClick} onContextMenu={uncover} />
          <EditButton
            type="button"
            className={place}
            aria-label={`${title}: ${id}`}
            onClick={openRule}
            onContextMenu={uncover}
          >
            <GlyphDrawing glyph={glyphOf(faEyeSlash)} height="0.75rem" />
            <GlyphDrawing glyph={glyphOf(faPaintbrush)} height="0.75rem" />
          </EditButton>
        </>
      )}
    </Container>
  )
}
