export { ResetProfileBanner, ResetProfileImage } from './ResetProfilePicture'
export { SelectBannerImage, SelectProfileImage } from './SelectProfilePicture'
