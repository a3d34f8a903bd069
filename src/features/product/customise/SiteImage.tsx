import { Image, type ImageProps } from 'expo-image'
import { useCountryConfig } from '#/services/market/ConfigContext'

type Props = Omit<ImageProps, 'source'> & { path: string | undefined; name: string }

/** A picture from the market's ordering site; an empty frame without a path. */
export function SiteImage({ path, name, ...image }: Props) {
  const { WEB_UBO_URL } = useCountryConfig()
  return (
    <Image
      accessible
      role="img"
      aria-label={name}
      accessibilityLabel={name}
      source={path && `${WEB_UBO_URL}${path}`}
      {...image}
    />
  )
}
