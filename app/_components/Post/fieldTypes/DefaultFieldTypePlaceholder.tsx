import { styled } from 'kits/settings-theme/themeIndex'

/** A red that can be read on the card. */
const Text = styled('span')(({ theme }) => ({
  color: theme.palette.mode === 'dark' ? '#ff7b70' : '#c80000',
  fontSize: '0.75rem',
}))

/** For fields of types that have no element. */
export const DefaultFieldTypePlaceholder = ({ type }: { type?: string | null }) => (
  <Text>FieldType: "{type}" not implemented yet</Text>
)
