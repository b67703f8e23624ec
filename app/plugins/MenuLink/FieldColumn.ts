import { FadeIn } from 'kits/settings-theme/FadeIn'
import { styled } from 'kits/settings-theme/themeIndex'

export const FieldColumn = styled(FadeIn)({ display: 'flex', flexDirection: 'column', gap: '1rem' })
