/** The websites that a link in an e-mail may open inside the app, including their subdomains. */
const redirectWhiteList = [
  // Our own, our partners' and those of the camper clubs.
  'tarvio.example',
  'tarvio-campaigns.example',
  'bexora.example',
  'qkv.example',
  'camperclub.example',
  // Surveys
  'typeform.com',
  'surveymonkey.com',
  // Where we and others write about journeys.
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

/** Returns the URL to open, or undefined if it isn't allowed. Throws if it isn't a URL. */
export function getAllowedUrl(redirectTo: string) {
  // Links that went through the mail service come encoded twice.
  const {protocol, hostname, href} = new URL(decodeURIComponent(redirectTo));
  const isPage = protocol === 'https:' || protocol === 'http:';
  const isAllowed = redirectWhiteList.some(
    (site) => hostname === site || hostname.endsWith(`.${site}`),
  );
  return isPage && isAllowed ? href : undefined;
}
