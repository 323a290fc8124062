-- Who plays. The names of logins that are secrets themselves (device ids) are kept as hashes, and so are tokens.

CREATE TABLE IF NOT EXISTS accounts (
  user_id INTEGER PRIMARY KEY AUTOINCREMENT CHECK (user_id <= 2147483647),
  created INTEGER NOT NULL
) STRICT;

-- What opens which account.
CREATE TABLE IF NOT EXISTS logins (
  kind INTEGER NOT NULL, name TEXT NOT NULL, user_id INTEGER NOT NULL,
  PRIMARY KEY (kind, name)
) STRICT, WITHOUT ROWID;

-- Which social accounts a device has proved to hold.
CREATE TABLE IF NOT EXISTS sign_ins (
  device TEXT NOT NULL, kind INTEGER NOT NULL, name TEXT NOT NULL,
  PRIMARY KEY (device, kind, name)
) STRICT, WITHOUT ROWID;

CREATE TABLE IF NOT EXISTS sessions (
  token TEXT PRIMARY KEY, user_id INTEGER NOT NULL, device TEXT NOT NULL, created INTEGER NOT NULL
) STRICT, WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS sessions_by_user ON sessions (user_id);

CREATE TABLE IF NOT EXISTS last_accounts (
  device TEXT PRIMARY KEY, kind INTEGER NOT NULL, name TEXT NOT NULL
) STRICT, WITHOUT ROWID;

-- What they have.

CREATE TABLE IF NOT EXISTS saves (
  user_id INTEGER NOT NULL, key TEXT NOT NULL, value TEXT NOT NULL,
  PRIMARY KEY (user_id, key)
) STRICT, WITHOUT ROWID;

CREATE TABLE IF NOT EXISTS goods (
  user_id INTEGER NOT NULL, type INTEGER NOT NULL, count INTEGER NOT NULL CHECK (count BETWEEN 0 AND 999999999),
  PRIMARY KEY (user_id, type)
) STRICT, WITHOUT ROWID;

CREATE TABLE IF NOT EXISTS mails (
  user_id INTEGER NOT NULL, mail_id INTEGER NOT NULL, status INTEGER NOT NULL,
  PRIMARY KEY (user_id, mail_id)
) STRICT, WITHOUT ROWID;

-- What a feature remembers of a player, as JSON.
CREATE TABLE IF NOT EXISTS notes (
  user_id INTEGER NOT NULL, name TEXT NOT NULL, value TEXT NOT NULL,
  PRIMARY KEY (user_id, name)
) STRICT, WITHOUT ROWID;

-- What a player can do only once: claim a reward, redeem a code.
CREATE TABLE IF NOT EXISTS marks (
  name TEXT NOT NULL, user_id INTEGER NOT NULL, made INTEGER NOT NULL,
  PRIMARY KEY (name, user_id)
) STRICT, WITHOUT ROWID;

-- Replies to booked requests, kept for retries.
CREATE TABLE IF NOT EXISTS replies (
  user_id INTEGER NOT NULL, path TEXT NOT NULL, uuid TEXT NOT NULL, reply BLOB NOT NULL, made INTEGER NOT NULL,
  PRIMARY KEY (user_id, path, uuid)
) STRICT, WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS replies_by_age ON replies (made);

-- Rows that the game reports, the players' feedback among them.
CREATE TABLE IF NOT EXISTS reports (
  made INTEGER NOT NULL, user_id INTEGER NOT NULL, subject TEXT NOT NULL, text TEXT NOT NULL
) STRICT;
