/** A password needs at least one of these. Other symbols are allowed, but don't count. */
export const PASSWORD_SYMBOLS = '!@#$%^&*()-_=+{};:,<.>';

export const isStrongPassword = (password: string) =>
  requiredPatterns.every((pattern) => pattern.test(password)) &&
  Array.from(PASSWORD_SYMBOLS).some((symbol) => password.includes(symbol));

// The first also refuses line breaks.
const requiredPatterns = [/^.{8,}$/, /[0-9]/, /[a-z]/, /[A-Z]/];
