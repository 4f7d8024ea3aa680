/** The sites that an e-mail may open inside the app, each with all that lies under its name. */
export const redirectWhiteList = [
  // Our own, our partners' and those of the camper clubs.
  'tarvio.example',
  'tarvio-campaigns.example',
  'bexora.example',
  'qkv.example',
  'camperclub.example',
  // Surveys
  'typeform.com',
  'surveymonkey.com',
  // Where we and others tell of journeys.
  'facebook.com',
  'instagram.com',
  'threads.net',
  'linkedin.com',
  'pinterest.com',
  'tiktok.com',
  'x.com',
  'youtube.com',
  'youtu.be',
  'vimeo.com',
  'medium.com',
  'substack.com',
  'wordpress.com',
];

/** The address to show, or nothing when it leads elsewhere than to an allowed site. Throws when it is no address. */
export function getRedirectTarget(redirectTo: string) {
  // Links that went through the mail service come encoded twice.
  const {protocol, hostname, href} = new URL(decodeURIComponent(redirectTo));
  const isPage = protocol === 'https:' || protocol === 'http:';
  const isAllowed = redirectWhiteList.some(
    (site) => hostname === site || hostname.endsWith(`.${site}`),
  );
  return isPage && isAllowed ? href : undefined;
}
