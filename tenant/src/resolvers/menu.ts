import type { TenantContext } from '../context.ts'

export const menu = ({ data }: TenantContext) => ({
  getMyMenu: () => data.menu,
})
