export const UserOrgCharts = (_: { userId: number }) => null
