/*
 * Renders the heading of the calendar widget's current page and three buttons that move the widget
 * to today, one page back or one page on. The bar keeps no state of its own: a click fetches the
 * widget's API through `getWidget` and calls it, and the heading changes only when the owner
 * passes a new `title`.
 */
import { faChevronLeft } from '@fortawesome/free-solid-svg-icons/faChevronLeft'
import { faChevronRight } from '@fortawesome/free-solid-svg-icons/faChevronRight'
import type { CalendarApi } from '@fullcalendar/react'
import { Button } from 'kits/buttons/buttonIndex'
import { LateLoader } from 'kits/loaders/loaderIndex'
import { readableInk, styled, T4 } from 'kits/settings-theme/themeIndex'
import { startTransition } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

const Row = styled('div')({ position: 'relative', display: 'flex', alignItems: 'center', gap: '0.25rem' })
/**
 * `flex: 1` takes the free width and so keeps the buttons at the end of the row; without
 * `minWidth: 0` a long title could not shrink below its longest word.
 */
const Title = styled(T4)({ flex: 1, minWidth: 0 })
const HeaderButton = styled(Button)(({ theme }) => ({ color: readableInk(theme.color.primary, theme) }))

interface WidgetBarProps {
  /**
   * While it is undefined the heading is rendered empty, so the live region is already there when
   * the first text arrives.
   */
  title?: string
  /** Nothing is known yet. */
  isLoading: boolean
  /**
   * Called on a click, not while rendering, so the bar can be drawn before the widget exists.
   */
  getWidget: () => CalendarApi
}

/** Names the page that the widget shows, and turns it. */
export const WidgetBar = ({ title, isLoading, getWidget }: WidgetBarProps) => (
  <Row>
    <Title as="h2" aria-live="polite">
      {title}
    </Title>
    {isLoading && <LateLoader size={80} />}
    <HeaderButton
      type="button"
      tertiary
      center
      width="fit-content"
      text={<Translate id="today" defaultText="Today" />}
      onClick={() => startTransition(() => getWidget().today())}
    />
    <HeaderButton
      type="button"
      tertiary
      center
      width="2.5rem"
      leftIcon={faChevronLeft}
      aria-label={useTranslate({ id: 'previous', defaultText: 'Previous' })}
      onClick={() => startTransition(() => getWidget().prev())}
    />
    <HeaderButton
      type="button"
      tertiary
      center
      width="2.5rem"
      leftIcon={faChevronRight}
      aria-label={useTranslate({ id: 'next', defaultText: 'Next' })}
      onClick={() => startTransition(() => getWidget().next())}
    />
  </Row>
)
