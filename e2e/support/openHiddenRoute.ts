/*
 * Reaches a route by borrowing the navigation object of a mounted screen: starting at the last
 * switch of the notification settings, it climbs React's fibers until a `navigation` prop offers
 * `replace`.
 */
import type { Page } from '@playwright/test';

type Navigation = { replace?(name: string, params?: object): void };
type Fiber = { return: Fiber | null; memoizedProps?: { navigation?: Navigation } | null };

const NOTIFICATIONS =
  /^(Notifications|Уведомления|Билдирмелер|Хабарландырулар|Bildirishnomalar|Bildirimler)$/;

/** From the profile, opens a screen that no control leads to: the notification settings replace themselves with it. */
export async function openHiddenRoute(page: Page, name: string, params?: object) {
  await page.getByRole('button', { name: NOTIFICATIONS }).click();
  await page
    .getByRole('switch')
    .last()
    .evaluate(
      (element, route) => {
        // React DOM keeps an element's fiber under a key with a random suffix, hence the search by
        // prefix.
        const own = Object.entries(element).find(([key]) => key.startsWith('__reactFiber'))?.[1];
        for (let fiber: Fiber | null = own; fiber; fiber = fiber.return) {
          const navigation = fiber.memoizedProps?.navigation;
          if (navigation?.replace) return navigation.replace(route.name, route.params);
        }
        throw new Error('No screen with a navigation prop is open');
      },
      { name, params },
    );
}
