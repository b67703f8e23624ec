import { Button } from 'kits/buttons/Button'
import { styled } from 'kits/settings-theme/themeIndex'

/** For the words of a form, which may take several lines. */
export const GrowingButton = styled(Button)({
  height: 'auto',
  minHeight: '2.5rem',
  paddingBlock: '0.25rem',
  '& .icon': { marginBlock: '-0.5rem' }, // as high as a button itself
})
