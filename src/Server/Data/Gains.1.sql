-- How much of each kind a player has ever gained, for activities that count gains whatever is spent meanwhile.
CREATE TABLE gains (
  user_id INTEGER NOT NULL, type INTEGER NOT NULL, total INTEGER NOT NULL,
  PRIMARY KEY (user_id, type)
) STRICT, WITHOUT ROWID;
