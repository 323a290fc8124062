CREATE TABLE invite_codes (
  code TEXT PRIMARY KEY, user_id INTEGER NOT NULL UNIQUE
) STRICT, WITHOUT ROWID;

-- Who has bound whose code.
CREATE TABLE invitations (
  user_id INTEGER PRIMARY KEY, inviter_id INTEGER NOT NULL
) STRICT;
CREATE INDEX invitations_by_inviter ON invitations (inviter_id);
