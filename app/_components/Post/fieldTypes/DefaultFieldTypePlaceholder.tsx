import { readableInk, styled } from 'kits/settings-theme/themeIndex'

const Text = styled('span')(({ theme }) => ({ color: readableInk('red', theme), fontSize: '0.75rem' }))

/** For fields of types that have no element. */
export const DefaultFieldTypePlaceholder = ({ type }: { type?: string | null }) => (
  <Text>FieldType: "{type}" not implemented yet</Text>
)
