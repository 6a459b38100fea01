/** A shop, restaurant or other place of business. */
export type Point = {
  id: string;
  name: string;
  city: string | null;
  cityId: string | null;
  /** The currency's code. */
  currency: string;
  cityRegion: string | null;
  country: string | null;
};
