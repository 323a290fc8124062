-- What players have reached in the rank lists. "time" decides between equal scores; the smaller one is ahead.
CREATE TABLE ranks (
  list TEXT NOT NULL, period INTEGER NOT NULL, user_id INTEGER NOT NULL, score INTEGER NOT NULL, time INTEGER NOT NULL,
  PRIMARY KEY (list, period, user_id)
) STRICT, WITHOUT ROWID;
