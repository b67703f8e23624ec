import { styled } from 'kits/settings-theme/themeIndex'

/**
 * A table of which only the rows in view are drawn (`useRowsInView`). They are grids, since only some of them are there to
 * share the width by: `--columns` tells how. Each row is given its `top` and `height`, and the body its height.
 */
export const LongTable = styled('table')(({ theme: { color } }) => ({
  '&, & > tbody': { display: 'block' },
  '& tr': {
    display: 'grid',
    gridTemplateColumns: 'var(--columns)',
    alignItems: 'center',
    gap: '0.5rem',
    boxSizing: 'border-box',
    padding: '0 1rem',
  },
  '& th, & td': { padding: 0, textAlign: 'start' },
  '& > thead': {
    position: 'sticky',
    top: 0,
    zIndex: 1,
    display: 'block',
    background: color.white,
    color: color.neutral[500],
  },
  '& > thead > tr': { height: '2rem', borderBottom: `1px solid ${color.neutral[200]}` },
  '& > tbody': { position: 'relative' },
  '& > tbody *': { scrollMarginTop: '2rem' }, // or what the focus comes to would lie under the header
  '& > tbody > tr': { position: 'absolute', left: 0, right: 0, borderBottom: `1px solid ${color.neutral[100]}` },
}))
