import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { styled } from 'kits/settings-theme/themeIndex'
import { Resizable } from 're-resizable'
import { handleStyles, RightHandle } from '~/_components/ScrollAdjustableTabHeader'
import { useStoredWidth } from '../useStoredWidth'
import type { SplitPaneProps } from './SplitPane'
import { useSlides } from './useSlides'

const MIN_LEFT_WIDTH = 352
const MAX_LEFT_WIDTH = 600
const DEFAULT_LIST_PANEL_WIDTH = 400

const Row = styled('div')({
  display: 'grid',
  gridTemplate: '100% / auto minmax(0, 1fr)',
  height: '100%',
  // `clip` can't be scrolled: the unseen slide stays away even when something in it asks to be seen.
  overflow: ['hidden', 'clip'],
  // in a layer, so that any width of their own goes before it
  '@layer panes': { 'img, iframe': { maxWidth: '100%' } },
})
const ListPane = styled('div')(({ theme: { color, shadow } }) => ({
  position: 'relative',
  zIndex: 1,
  outline: 0,
  background: color.neutral[50],
  boxShadow: shadow.light,
}))
const List = styled('div')({ position: 'relative', height: '100%', overflow: 'hidden auto' })
const DetailsPane = styled('div')({ position: 'relative', overflow: 'hidden auto', outline: 0 })

interface PanesProps extends SplitPaneProps {
  areSlides: boolean
}

export function Panes({ listComponent, detailsComponent, areSlides }: PanesProps) {
  const slides = useSlides(areSlides)
  const [width, setWidth] = useStoredWidth(LocalStorageKey.listPaneDesktopWidth, DEFAULT_LIST_PANEL_WIDTH, [
    MIN_LEFT_WIDTH,
    MAX_LEFT_WIDTH,
  ])
  const resizing = areSlides
    ? { size: { width: '100%', height: '100%' }, enable: false as const }
    : {
        size: { width, height: '100%' },
        minWidth: MIN_LEFT_WIDTH,
        maxWidth: MAX_LEFT_WIDTH,
        enable: { right: true },
      }
  return (
    <Row {...slides.row}>
      <ListPane {...slides.list}>
        <Resizable
          {...resizing}
          handleStyles={handleStyles}
          handleComponent={{ right: <RightHandle /> }}
          onResizeStop={(_event, _direction, pane) => setWidth(pane.offsetWidth)}
        >
          <List>{listComponent}</List>
        </Resizable>
      </ListPane>
      <DetailsPane {...slides.details}>{detailsComponent}</DetailsPane>
    </Row>
  )
}
