import { Spoken } from 'kits/settings-theme/Spoken'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { appearLate, goOnWaiting } from './appearLate'

const Frame = styled('div')({ ...appearLate, position: 'relative' })

interface SkeletonProps {
  /** What is on its way, for those who don't see the shapes. */
  text: ReactNode
  /** What will appear, drawn with `ContentLoader`. */
  children: ReactNode
}

/** Stands where something larger will appear. */
export const Skeleton = ({ text, children }: SkeletonProps) => (
  <Frame ref={goOnWaiting} role="status">
    <Spoken>{text}</Spoken>
    <div aria-hidden>{children}</div>
  </Frame>
)
