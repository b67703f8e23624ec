/*
 * Puts a strip of toggles above a content area and wraps both in one selection context, so that a
 * click above decides which panel shows below. The two sides are matched by position: a panel's
 * value is the index of its entry in the same list that the header draws.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import type { SelectionProviderProps } from '~/_components/Tabs/selection'
import { type ToggleEntry, ToggleHeader } from './ToggleHeader'
import { ToggleContextProvider, TogglePanel } from './toggleSelection'

const Box = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  height: '100%',
  borderRadius: '0.375rem',
  color: theme.color.neutral[600],
}))
/**
 * Without the zero minimum, tall content could not shrink within the column and would push the box
 * past its height.
 */
const Content = styled('div')({ flex: 1, minHeight: 0 })

interface ToggleContentViewProps<Id extends string | number> extends Omit<SelectionProviderProps, 'children'> {
  toggles?: ToggleEntry<Id>[]
}

/** A switch between a few views, and the chosen one below it. */
export const ToggleContentView = <Id extends string | number>({
  toggles = [],
  ...selection
}: ToggleContentViewProps<Id>) => (
  <Box>
    <ToggleContextProvider {...selection}>
      <ToggleHeader toggles={toggles} variant="fullWidth" textColor="primary" />
      <Content>
        {toggles.map(({ id, component }, index) => (
          <TogglePanel key={id} value={index}>
            {component}
          </TogglePanel>
        ))}
      </Content>
    </ToggleContextProvider>
  </Box>
)
