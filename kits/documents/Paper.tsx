import { appearLate } from 'kits/loaders/appearLate'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'

// All of a document stands in spans, as it may lie within the paragraph of a text.
export const Place = styled('span')({ display: 'block', padding: '0.5rem', outlineOffset: -2 })

/** A page; documents are written for white ones. */
export const Paper = styled('span')(({ theme }) => ({
  position: 'relative',
  display: 'block',
  overflow: 'hidden',
  maxWidth: '100%',
  margin: '0 auto',
  background: '#ffffff',
  boxShadow: theme.shadow.light,
}))

/** Seen until the page is drawn over them. */
export const Lines = styled('span')({
  ...appearLate,
  position: 'absolute',
  inset: '12% 12% 50%',
  background: 'repeating-linear-gradient(#f0f0f3 0 0.5rem, transparent 0 1.25rem)',
})

/** Stands where the first page will appear. */
export const PaperSkeleton = () => (
  <Place role="status" aria-label={useText('loading', 'Loading...')}>
    <Paper style={{ width: 700, aspectRatio: '210 / 297' }}>
      <Lines />
    </Paper>
  </Place>
)
