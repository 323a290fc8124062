-- The arena kept one week and season. Now it keeps each by its number.
CREATE TEMP TABLE arena_notes AS SELECT user_id, value old, coalesce(value ->> '$.Week', 0) week, coalesce(value ->> '$.Round', 0) round
  FROM notes WHERE name = 'arena' AND value -> '$.Weeks' IS NULL AND value ->> '$.Week' > 0;

CREATE TEMP TABLE arena_seasons (user_id INTEGER, round INTEGER, state TEXT);
INSERT INTO arena_seasons SELECT user_id, round, json_object(
    'HasMatched', json(iif(old ->> '$.MatchRound' = round, 'true', 'false')),
    'BestRank', coalesce(old ->> '$.BestRankOfSeason', 0), 'DaysFought', coalesce(old ->> '$.DaysFought', 0),
    'HasWholeKit', json(iif(old ->> '$.CollectedRound' = round, 'true', 'false')))
  FROM arena_notes;
INSERT INTO arena_seasons SELECT user_id, round - 1, json_object('BestRank', coalesce(old ->> '$.BestRankOfLastSeason', 0))
  FROM arena_notes WHERE round > 0;

CREATE TEMP TABLE arena_weeks (user_id INTEGER, week INTEGER, state TEXT);
INSERT INTO arena_weeks SELECT user_id, week, json_object(
    'Number', week, 'HasMatched', json(iif(old ->> '$.IsNewWeek', 'false', 'true')), 'Wins', coalesce(old ->> '$.WeekWins', 0),
    'BestRank', coalesce(old ->> '$.BestRankOfWeek', 0), 'BestPlace', coalesce(old ->> '$.BestPlace', 0))
  FROM arena_notes;

-- Only a week with a battle has a reward. The best place itself no longer matters after the week.
INSERT INTO arena_weeks SELECT user_id, old ->> '$.LastWeek.Week', json_patch(old -> '$.LastWeek', json_object(
    'Number', old ->> '$.LastWeek.Week', 'LastHonor', coalesce(old ->> '$.LastWeek.Honor', 0), 'HasMatched', json('true'),
    'BestPlace', iif(old ->> '$.LastWeek.IsRewarded', 0, 1), 'HasBadge', json('true')))
  FROM arena_notes WHERE old ->> '$.LastWeek.Week' BETWEEN 1 AND week - 1;

UPDATE notes SET value = json_patch(value, json_object(
    'Weeks', (SELECT json_group_object('' || week, json(state)) FROM arena_weeks WHERE user_id = notes.user_id),
    'Seasons', (SELECT json_group_object('' || round, json(state)) FROM arena_seasons WHERE user_id = notes.user_id)))
  WHERE name = 'arena' AND user_id IN (SELECT user_id FROM arena_notes);
DROP TABLE arena_notes;
DROP TABLE arena_seasons;
DROP TABLE arena_weeks;
