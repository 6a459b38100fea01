/*
 * Checks the address of the privacy page in several languages and the fallback for its host, with
 * the build settings replaced by sample values.
 */
import { setLocale } from '@/i18n/locale';
import { buildSettings } from '@/platform/version/buildSettings';
import { hasLegalPages, legalPageUrl } from './legalPages';

test.each([
  ['ky', 'https://link.example/privacy?lang=ky'],
  ['en', 'https://link.example/en/privacy?lang=en'],
  ['tr', 'https://link.example/en/privacy?lang=tr'],
] as const)('the privacy page in %s', (locale, url) => {
  jest.replaceProperty(buildSettings, 'legalBase', 'https://link.example');
  setLocale(locale);
  expect(legalPageUrl('privacy')).toBe(url);
});

test('without an address of their own the legal pages stand on the link host', () => {
  jest.replaceProperty(buildSettings, 'legalBase', '');
  jest.replaceProperty(buildSettings, 'linkHost', '');
  // With both settings empty the base is an empty string, so the pages count as absent. Setting
  // `linkHost` alone brings them back, with https put in front.
  expect(hasLegalPages()).toBe(false);
  jest.replaceProperty(buildSettings, 'linkHost', 'go.example');
  setLocale('kk');
  expect(legalPageUrl('privacy')).toBe('https://go.example/privacy?lang=kk');
});
