/*
 * Lays a cover and a title side by side. Without a cover its 4rem box still stands, and an
 * undefined title reads "Title", but null leaves it empty.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { CoverBox, Texts, Title } from './rowParts'

const Frame = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.75rem' })

export interface CoverLabelBaseProps {
  cover?: ReactNode
  title?: ReactNode
}

/** A picture and a title. */
export const CoverLabelBase = ({ cover, title = 'Title' }: CoverLabelBaseProps) => (
  <Frame>
    <CoverBox>{cover}</CoverBox>
    <Texts>
      <Title className="row-title">{title}</Title>
    </Texts>
  </Frame>
)
