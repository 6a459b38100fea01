/** An installed client has all its code at hand; there is nothing to send for. */
export {};
