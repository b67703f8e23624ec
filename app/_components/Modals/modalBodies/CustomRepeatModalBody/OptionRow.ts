import { styled } from 'kits/settings-theme/themeIndex'

/** Words and fields that read as one sentence. */
export const OptionRow = styled('span')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '0.5rem',
  // radio buttons stand below one another without a gap
  'label &': { padding: '0.25rem 0' },
})
