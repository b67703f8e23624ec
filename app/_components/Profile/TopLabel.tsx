import { styled, T4 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Heading = styled(T4)({ margin: '0.5rem' })

/** The title of a tab of the profile. */
export const TopLabel = ({ label }: { label: ReactNode }) => <Heading as="h4">{label}</Heading>
