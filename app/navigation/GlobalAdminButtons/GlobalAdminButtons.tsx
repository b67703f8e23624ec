export const GlobalAdminButtons = () => null
