/*
 * Two placeholder bars stand above an empty bordered box of 70vh, about the height of the
 * calendar's card, so little moves when the calendar comes.
 */
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { Column, styled } from 'kits/settings-theme/themeIndex'

const Page = styled('div')(({ theme }) => ({
  height: '70vh',
  border: `1px solid ${theme.color.neutral[100]}`,
  borderRadius: 6,
  background: theme.color.white,
}))

/** Keeps a calendar's place while its code loads. */
export const CalendarLoader = () => (
  <Column gap={1}>
    <ContentLoader width="9rem" height="2rem" />
    <ContentLoader width="100%" height="3rem" />
    <Page />
  </Column>
)
