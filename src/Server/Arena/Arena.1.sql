-- The honor that residents won from players, or lost to them, in a week.
CREATE TABLE arena_reactions (
  week INTEGER NOT NULL, user_id INTEGER NOT NULL, honor INTEGER NOT NULL, PRIMARY KEY (week, user_id)
) STRICT, WITHOUT ROWID;
