import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import type { Phrase } from '~/_translate/useTranslate'

const Title = styled(T3)({ padding: '1rem' })

/** Names a screen that isn't built yet. */
export const ScreenTitle = (phrase: Phrase) => (
  <Title as="h1">
    <Translate {...phrase} />
  </Title>
)
