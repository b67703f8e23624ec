import { edgeProps } from 'kits/resizing/edgeProps'
import { useStoredWidth } from 'kits/resizing/useStoredWidth'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { styled } from 'kits/settings-theme/themeIndex'
import { Resizable } from 're-resizable'
import { useCallback } from 'react'
import { RightHandle } from '~/_components/ScrollAdjustableTabHeader'
import { InnerSkipButton } from '~/_components/SkipButton/SkipButton'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { ringWithin } from '../ringWithin'
import { useWidthAround } from '../useWidthAround'
import { WayToDetails } from './SkipToDetails'
import type { SplitPaneProps } from './SplitPane'
import { useFocusInDetails } from './useFocusInDetails'
import { useSlides } from './useSlides'
import { useWayToRow } from './useWayToRow'

const MIN_LEFT_WIDTH = 352
const MAX_LEFT_WIDTH = 600
const DEFAULT_LIST_PANEL_WIDTH = 400
/** What the list leaves to the details where it can: the width of a small phone, for which every screen is made. */
const MIN_DETAILS_WIDTH = 320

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
const DetailsPane = styled('div')(({ theme: { color, palette } }) => ({
  '--card-edge': color.neutral[200],
  position: 'relative',
  overflow: 'hidden auto',
  outline: 0,
  background:
    palette.mode === 'dark'
      ? // nearer to the list: on a dark page that shade is bright, and edges the cards
        `color-mix(in srgb, ${color.neutral[100]} 35%, ${color.neutral[50]})`
      : color.neutral[100],
}))

/** Where the keyboard is led to in a pane, around which the ring goes. */
const Start = styled('div')(({ theme }) => ringWithin(theme))

interface PanesProps extends SplitPaneProps {
  areSlides: boolean
}

export function Panes({ listComponent, detailsComponent, areSlides }: PanesProps) {
  const slides = useSlides(areSlides)
  const detailsStart = useFocusInDetails(slides.details.ref)
  const { start: listStart, onFocus, goToRow } = useWayToRow()
  const goToDetails = useCallback(() => detailsStart.current!.focus(), [detailsStart])
  const { ref, width: room } = useWidthAround(MAX_LEFT_WIDTH + MIN_DETAILS_WIDTH)
  const [chosenWidth, setWidth] = useStoredWidth(LocalStorageKey.listPaneDesktopWidth, DEFAULT_LIST_PANEL_WIDTH, [
    MIN_LEFT_WIDTH,
    MAX_LEFT_WIDTH,
  ])
  const widest = Math.max(room - MIN_DETAILS_WIDTH, MIN_LEFT_WIDTH)
  const width = Math.min(chosenWidth, widest)
  const edge = edgeProps({
    side: 'right',
    name: useTranslate({ id: 'list_width', defaultText: 'Width of the list' }),
    Handle: RightHandle,
    width,
    limits: [MIN_LEFT_WIDTH, widest],
    setWidth,
  })
  const wayBack = !areSlides && detailsComponent && (
    <InnerSkipButton type="button" onClick={goToRow}>
      <Translate id="back_to_list" defaultText="Back to the list" />
    </InnerSkipButton>
  )
  return (
    <Row ref={ref} {...slides.row}>
      <ListPane {...slides.list}>
        <Resizable
          size={{ width: areSlides ? '100%' : width, height: '100%' }}
          enable={false}
          {...(!areSlides && edge)}
        >
          <List onFocus={onFocus}>
            <Start ref={listStart} tabIndex={-1} />
            <WayToDetails value={areSlides ? undefined : goToDetails}>{listComponent}</WayToDetails>
          </List>
        </Resizable>
      </ListPane>
      <DetailsPane {...slides.details}>
        {wayBack}
        <Start ref={detailsStart} tabIndex={-1} data-details-start />
        {detailsComponent}
        {wayBack}
      </DetailsPane>
    </Row>
  )
}
