import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { Column, CoverBox, Title } from './rowParts'

const Frame = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.75rem' })

export interface CoverLabelBaseProps {
  cover?: ReactNode
  title?: ReactNode
}

/** A picture and a title. */
export const CoverLabelBase = ({ cover, title = 'Title' }: CoverLabelBaseProps) => (
  <Frame>
    <CoverBox>{cover}</CoverBox>
    <Column>
      <Title className="row-title">{title}</Title>
    </Column>
  </Frame>
)
