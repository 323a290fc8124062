-- The made-up players of this server. "number" is the place in the rules' list, "day" the day up to which the progress is written.
CREATE TABLE residents (
  number INTEGER PRIMARY KEY, user_id INTEGER NOT NULL UNIQUE, first_day INTEGER NOT NULL, day INTEGER NOT NULL
) STRICT;
