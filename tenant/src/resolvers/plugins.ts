import type { TenantContext } from '../context.ts'

export const plugins = ({ data }: TenantContext) => ({
  getPlugins: () => data.plugins.filter(({ active, deleted }) => active && !deleted),
  getAllPlugins: () => data.plugins,
})
