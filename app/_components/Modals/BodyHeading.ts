import { styled, T4 } from 'kits/settings-theme/themeIndex'

/** The heading of a body whose modal has no title: beside the close button, where a title would stand. */
export const BodyHeading = styled(T4)({ margin: '-2rem 2.5rem 0 0' })
