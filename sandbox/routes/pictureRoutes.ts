/*
 * Draws the site's pictures as SVG on request instead of keeping image files. The drawing
 * functions return markup, and picture turns that into a response or a 404.
 */
import { ORIGINS } from '../origins'
import { drawBackdrop, drawPicture } from '../pictures/drawPicture'
import { drawStreetMap } from '../pictures/drawStreetMap'
import { notFound, respond, type Route } from './route'

function picture(drawing?: string): Response {
  // A missing or empty drawing becomes a 404 without the cache header, so just real pictures are
  // kept for an hour.
  if (!drawing) return notFound()
  const response = respond(drawing, 'image/svg+xml')
  response.headers.set('cache-control', 'max-age=3600')
  return response
}

// The managed pictures are asked for as PNG and JPEG files; image views go by the content, not the name.
export const pictureRoutes: Route[] = [
  {
    origin: ORIGINS.site,
    path: /^\/images\/(\w+)\/([\w.]+)\.svg$/,
    // For /images/pages/Menu.Deal.svg the kind is "pages" and the code is "Menu.Deal", as the
    // second group may hold dots.
    handle: ({ params: [kind = '', code = ''] }, { data }) => picture(drawPicture(kind, code, data)),
  },
  {
    origin: ORIGINS.site,
    path: /^\/ManagedAssets\/mobile_images\/wallet-login\//,
    handle: (_request, { data }) => picture(drawPicture('pages', 'Menu.Deal', data)),
  },
  {
    origin: ORIGINS.site,
    path: /^\/ManagedAssets\/mobile_images\/map-background\//,
    handle: () => picture(drawStreetMap()),
  },
  {
    origin: ORIGINS.site,
    path: /^\/ManagedAssets\/mobile_images\/\w+-background\//,
    // This pattern fits map-background addresses too, which is why the street map has its own
    // entry ahead of it.
    handle: (_request, { data }) => picture(drawBackdrop(data)),
  },
]
