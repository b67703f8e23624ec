/*
 * Draws an answer as a toggle button, which is filled while chosen and outlined otherwise. The
 * props for a lock are spread last, so they replace the caller's `onClick` and icon: pressing a
 * locked answer explains the lock and doesn't send anything.
 */
import { faLock } from '@fortawesome/free-solid-svg-icons/faLock'
import type { ButtonProps } from 'kits/buttons/Button'
import { styled } from 'kits/settings-theme/themeIndex'
import { GrowingButton } from './GrowingButton'
import type { ChoosableOption } from './ViewerInputOptions'

/**
 * Styled by the ARIA attributes themselves, so the look can't differ from what screen readers are
 * told.
 */
const Frame = styled(GrowingButton)(({ theme }) => ({
  '&[aria-disabled=true]': { cursor: 'default' },
  '&[aria-haspopup]': { background: theme.color.neutral[100], color: theme.color.neutral[500] },
}))

interface AnswerButtonProps extends ButtonProps {
  option: ChoosableOption
  isSelected: boolean
}

/** One of several answers. A locked one says why it can't be chosen. */
export const AnswerButton = ({ option, isSelected, ...button }: AnswerButtonProps) => (
  <Frame
    type="button"
    text={option.label}
    tertiary={!isSelected}
    withBorder={!isSelected}
    aria-pressed={isSelected}
    {...button}
    {...(option.explainLock && { onClick: option.explainLock, rightIcon: faLock, 'aria-haspopup': 'dialog' })}
  />
)
