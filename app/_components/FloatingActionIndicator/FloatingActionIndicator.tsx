import GlobalStyles from '@mui/material/GlobalStyles'
import { Button } from 'kits/buttons/buttonIndex'
import { ignoreRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { styled, T5 } from 'kits/settings-theme/themeIndex'
import { useLayoutEffect, useMemo, useRef } from 'react'
import { useLocation } from 'react-router'
import { Translate } from '~/_translate/Translate'
import { useFloatingActionIndicatorContext } from './FloatingActionIndicatorContext'

/** Lets presses through to the content between label and buttons. */
const Bar = styled('div')(({ theme }) => ({
  position: 'absolute',
  inset: 'auto 0 0.5rem',
  zIndex: theme.zIndex.fab,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  gap: '0.5rem',
  padding: '0 0.5rem',
  pointerEvents: 'none',
  '& > *': { pointerEvents: 'auto' },
  [`@media ${theme.mediaBreakpoints.mobile}`]: {
    top: '3.5rem',
    flexDirection: 'column',
    justifyContent: 'space-between',
  },
}))
const Label = styled(T5)(({ theme: { color } }) => ({
  display: 'flex',
  alignItems: 'center',
  height: '2.5rem',
  padding: '0 1rem',
  borderRadius: '1.25rem',
  backgroundColor: `color-mix(in srgb, ${color.neutral[700]} 85%, transparent)`,
  color: color.white,
}))
/** One row, for which screens leave room: long captions take two lines instead. */
const Buttons = styled('div')(({ theme: { color, mediaBreakpoints, shadow, shape } }) => ({
  display: 'flex',
  justifyContent: 'center',
  gap: '0.5rem',
  textWrap: 'balance',
  // they lie over the fields there
  [`@media ${mediaBreakpoints.mobile}`]: {
    padding: '0.5rem',
    borderRadius: shape.borderRadius,
    background: color.white,
    boxShadow: shadow.big,
  },
}))

/** Whatever gets the focus comes out from behind the bar. */
const clearOfBar = <GlobalStyles styles={{ 'main *': { scrollMarginBottom: '4.5rem' } }} />

/** The button that begins a mode may be locked by it: the keyboard goes on with the ways out, and comes back from there. */
function useKeyboardWay() {
  const opener = useRef<HTMLElement>(null)
  const wayBack = useMemo(
    () => ({
      get current() {
        return opener.current?.isConnected ? opener.current : document.querySelector('main')
      },
    }),
    [],
  )
  const bar = usePassedFocus<HTMLDivElement>(wayBack)
  useLayoutEffect(() => {
    const { activeElement } = document
    if (!(activeElement instanceof HTMLButtonElement && activeElement.disabled)) return
    opener.current = activeElement
    bar.current?.querySelector('button')?.focus()
  }, [bar])
  return bar
}

function ShownBar() {
  const { isSavable, labelId, actions = [] } = useFloatingActionIndicatorContext()!
  const { pathname } = useLocation()
  const shown = actions.filter(({ hideOnPathnameMatch }) => !hideOnPathnameMatch?.includes(pathname))
  return (
    <Bar ref={useKeyboardWay()} onClickCapture={ignoreRepeatedClick}>
      {clearOfBar}
      {labelId && (
        <Label role="status">
          <Translate id={labelId} />
        </Label>
      )}
      <Buttons>
        {shown.map(({ id, label, icon, onClick, extraButtonProps }) => (
          <Button
            key={id}
            center
            width="fit-content"
            text={label}
            rightIcon={icon}
            onClick={onClick}
            aria-label={label ? undefined : id}
            {...extraButtonProps}
            disabled={extraButtonProps?.disabled || (id === 'save' && !isSavable)}
          />
        ))}
      </Buttons>
    </Bar>
  )
}

/** Names the mode that a screen is in and offers the ways out of it. */
export const FloatingActionIndicator = () => useFloatingActionIndicatorContext()?.isActive && <ShownBar />
