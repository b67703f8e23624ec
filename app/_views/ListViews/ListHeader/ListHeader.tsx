import { ContentLoader } from 'kits/loaders/loaderIndex'
import { findScroller } from 'kits/react-tools/findScroller'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { type MouseEventHandler, type ReactNode, useEffect, useRef } from 'react'
import { useScrollContext, useVisibilityContext } from '~/_components/ScrollAdjustableTabHeader'

const Block = styled('div')({ padding: '0.5rem 1rem' })
/** Goes with its space: a gap between the rows would stay. */
const Fold = styled('div', { shouldForwardProp: (name) => name !== 'isOpen' })<{ isOpen: boolean }>(({ isOpen }) => ({
  maxHeight: isOpen ? '3rem' : 0,
  opacity: isOpen ? 1 : 0,
  // room for the shadows and focus rings of what stands in the row
  margin: '0 -0.5rem',
  padding: '0 0.5rem',
  overflow: 'clip',
  overflowClipMargin: isOpen ? '0.5rem' : 0,
  transition: 'max-height 0.2s ease, opacity 0.2s ease',
  '@media (prefers-reduced-motion: reduce)': { transition: 'none' },
}))
const TopRow = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.5rem',
  height: '2.5rem',
  marginBottom: '0.5rem',
})
const Name = styled(T3)({
  display: '-webkit-box',
  WebkitBoxOrient: 'vertical',
  WebkitLineClamp: 2,
  overflow: 'hidden',
  overflowWrap: 'anywhere',
})

/** Tells the floating actions around whether the row is in view in its list, which slides away on a phone. */
function useVisibilityReport() {
  const row = useRef<HTMLDivElement>(null)
  const report = useVisibilityContext()?.setVisible
  useEffect(() => {
    if (!report) return
    // Half of it: a row that is folded away still counts as touching the view.
    const watch = new IntersectionObserver((changes) => report(changes.at(-1)!.intersectionRatio >= 0.5), {
      root: findScroller(row.current!),
      threshold: 0.5,
    })
    watch.observe(row.current!)
    return () => watch.disconnect()
  }, [report])
  return row
}

interface ListHeaderProps {
  name?: ReactNode
  /** These two stand above the name, and only while the list is at its top. */
  topLeftComponent?: ReactNode
  topRightComponent?: ReactNode
  bottomComponent?: ReactNode
  /** The name isn't known yet. */
  loading?: boolean
  onContextMenu?: MouseEventHandler
}

export function ListHeader({
  name,
  topLeftComponent,
  topRightComponent,
  bottomComponent,
  loading = false,
  onContextMenu,
}: ListHeaderProps) {
  const { isHeaderOpen } = useScrollContext()
  return (
    <Block onContextMenu={onContextMenu}>
      <Fold isOpen={isHeaderOpen} inert={!isHeaderOpen}>
        <TopRow ref={useVisibilityReport()}>
          {topLeftComponent}
          {topRightComponent}
        </TopRow>
      </Fold>
      {loading ? <ContentLoader height="2rem" /> : <Name as="h1">{name}</Name>}
      {bottomComponent}
    </Block>
  )
}
