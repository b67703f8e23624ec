export const MobileSettings = () => null
