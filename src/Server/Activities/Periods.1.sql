-- Notes held the state of one day, week or round, and set that of one other aside. Now they hold each by its number.
CREATE TEMP TABLE states (user_id INTEGER, name TEXT, part TEXT, number INTEGER, state TEXT);

-- The numbers of rounds stood in the notes of their activities, and the state of another round with them.
CREATE TEMP TABLE of_rounds (activity TEXT, name TEXT, part TEXT, old TEXT);
INSERT INTO of_rounds VALUES
  ('Festival', 'festival', 'Rounds', '$'), ('LimitedCollect', 'limited collection', 'Rounds', '$'),
  ('Tower', 'tower/Activity', 'Periods', '$'), ('ChallengeStar', 'starChallenge', 'Rounds', '$.Floors'),
  ('CharLottery', 'lottery', 'Wishes', '$.Wishes'), ('Mystery', 'mystery', '', '$'), ('PetHomeBattle', 'homePass', '', '$');
INSERT INTO states SELECT round.user_id, of_rounds.name, part, round.value ->> '$.Number', note.value -> old
  FROM of_rounds JOIN notes round ON round.name = 'round/' || activity
  JOIN notes note ON note.name = of_rounds.name AND note.user_id = round.user_id;
INSERT INTO states
  SELECT user_id, of_rounds.name, part, value ->> '$.Other.Number', value -> ('$.Other.Notes."' || of_rounds.name || '"') -> old
  FROM of_rounds JOIN notes ON notes.name = 'round/' || activity;
INSERT INTO states SELECT user_id, name, 'Rounds', value ->> '$.Number', value FROM notes WHERE name LIKE 'round/%';
INSERT INTO states SELECT user_id, name, 'Rounds', value ->> '$.Other.Number', value -> '$.Other' FROM notes WHERE name LIKE 'round/%';

-- Other notes held their number themselves, and the state of another period in a note beside them.
CREATE TEMP TABLE of_periods (old TEXT, number TEXT, state TEXT, name TEXT, part TEXT);
INSERT INTO of_periods VALUES
  ('hunt', '$.Round', '$', 'hunt', 'Rounds'), ('round/TreasureHunt', '$.Other.Notes.hunt.Round', '$.Other.Notes.hunt', 'hunt', 'Rounds'),
  ('travelDiary', '$.Day', '$', 'travelDiary', 'Days'), ('travelDiary/Day', '$.Number', '$.Fields', 'travelDiary', 'Days'),
  ('starChallenge', '$.Day', '$', 'starChallenge', 'Days'), ('starChallenge/Day', '$.Number', '$.Fields', 'starChallenge', 'Days'),
  ('starChallenge/tasks', '$.Day', '$', 'starChallenge/tasks', ''),
  ('starChallenge/tasks/Day', '$.Number', '$.Fields', 'starChallenge/tasks', ''),
  ('celebration', '$.Round', '$', 'celebration', 'Rounds'), ('celebration/Round', '$.Number', '$.Fields', 'celebration', 'Rounds'),
  ('tasks/Day', '$.Number', '$.Fields.Day', 'tasks', 'Days'), ('tasks/Week', '$.Number', '$.Fields.Week', 'tasks', 'Weeks'),
  ('championship', '$.Period', '$', 'championship', 'Periods'), ('homePass/tasks', '$.Day', '$', 'homePass/tasks', 'Days'),
  ('homePass/tasks', '$.Season', '$', 'homePass/tasks', 'Seasons');
INSERT INTO of_periods SELECT DISTINCT name, '$.Period', '$', name, 'Periods' FROM notes WHERE name GLOB 'tower/[A-Z][A-Z]';
INSERT INTO of_periods SELECT DISTINCT name, '$.Round.Number', '$.Round', name, 'Rounds' FROM notes WHERE name GLOB 'gacha/*';
INSERT INTO states SELECT user_id, of_periods.name, part, value ->> number, value -> state FROM of_periods JOIN notes ON notes.name = old;
INSERT INTO states SELECT user_id, name, 'Days', julianday(value ->> '$.Day.End') - 1721426.5, value -> '$.Day'
  FROM notes WHERE name = 'tasks';
INSERT INTO states SELECT user_id, name, 'Weeks', (julianday(value ->> '$.Week.End') - 1721425.5) / 7 - 1, value -> '$.Week'
  FROM notes WHERE name = 'tasks';
INSERT INTO states SELECT user_id, name, 'Periods', period.key, json_object('IsCounted', json('true'), 'Scores', (
    SELECT json_group_object('' || model.value, 0) FROM json_each(period.value) model))
  FROM notes, json_each(notes.value, '$.ModelsOfPeriods') period
  WHERE name = 'championship' AND period.key <> '' || (notes.value ->> '$.Period');

-- The last day that was counted is one on which something was done once.
INSERT INTO notes SELECT user_id, name || '/day', json_object('' || coalesce(value ->> '$.LastLogin', value ->> '$.LastDay'), 1)
  FROM notes WHERE name IN ('seven days', 'festival', 'arena');

-- How often something was bought in a period; cards and funds keep the last day and the number of all days.
UPDATE notes SET value = json_object('' || (value ->> '$.Period'), value -> '$.Count')
  WHERE value ->> '$.Period' >= 0 AND value ->> '$.Count' > 0 AND name <> 'monthCard/rewards' AND name NOT GLOB 'fund/*';

UPDATE notes SET value = json_object('Current', iif(value ->> '$.IsClosed', 0, value ->> '$.Number')) WHERE name LIKE 'round/%';
UPDATE notes SET value = json_remove(value, '$.Wishes') WHERE name = 'lottery';
UPDATE notes SET value = '{}' WHERE name IN ('mystery', 'homePass', 'starChallenge/tasks');
DELETE FROM notes WHERE name GLOB '*/Day' OR name IN ('tasks/Week', 'celebration/Round');
INSERT INTO notes SELECT user_id, name, iif(part = '', numbers, json_object(part, json(numbers)))
  FROM (SELECT user_id, name, part, json_group_object('' || number, json(state)) numbers FROM states
    WHERE number > 0 AND state IS NOT NULL GROUP BY user_id, name, part)
  WHERE true ON CONFLICT DO UPDATE SET value = json_patch(value, excluded.value);
DROP TABLE states;
DROP TABLE of_rounds;
DROP TABLE of_periods;
