import { ReadOnlyField } from 'kits/form-controls/ReadOnlyField'
import { styled } from 'kits/settings-theme/themeIndex'

/** As wide as two answers below one another. */
export const Note = styled(ReadOnlyField)({ maxWidth: '28rem', marginBottom: 0 })
