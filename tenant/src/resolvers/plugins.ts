import type { TenantContext } from '../context.ts'

export const plugins = ({ data }: TenantContext) => ({
  getPlugins: () => data.plugins,
  getAllPlugins: () => data.plugins,
  trackUserVideoViewTime: true,
})
