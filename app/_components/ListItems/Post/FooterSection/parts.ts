/*
 * The two pieces that footers are built of: a status that takes the free width and shrinks when it
 * must, and a chip whose text may wrap.
 */
import { styled } from 'kits/settings-theme/themeIndex'

/** One line, cut with an ellipsis. */
export const Status = styled('span')({
  flex: '1 1 5rem',
  minWidth: 0,
  overflow: 'hidden',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
})
/**
 * Longer text breaks into lines of similar length instead of being cut.
 */
export const Chip = styled('span')(({ theme }) => ({
  padding: '0.125rem 0.5rem',
  borderRadius: '0.375rem',
  textWrap: 'balance',
  background: theme.color.white,
}))
