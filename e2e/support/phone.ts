/** The device that the browser emulates in tests and screenshots. */
export const PHONE = {
  viewport: { width: 402, height: 874 },
  deviceScaleFactor: 2,
  hasTouch: true,
  isMobile: true,
  locale: 'en-GB',
  timezoneId: 'Asia/Almaty',
};
