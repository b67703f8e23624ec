import { styled, T6 } from 'kits/settings-theme/themeIndex'

/** Says that there is nothing to choose from. */
export const Note = styled(T6)({ padding: '1rem 0', textAlign: 'center' })
