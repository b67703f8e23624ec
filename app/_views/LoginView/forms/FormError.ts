import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'

/** Stands below the button whose action failed. */
export const FormError = styled(ErrorMessageBox)({ marginBottom: '1rem' })
