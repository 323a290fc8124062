-- The arena kept one week and season. Now it keeps each by its number. The patch leaves out what is null, such as a missing last week.
-- After a wrong clock, the last week may have the number of this one, and becomes the week before. A place above 0 says that it was fought.
UPDATE notes SET value = json_patch(value, json_object(
    'Weeks', json_object(
      '' || week, json_object(
        'Number', week, 'HasMatched', json(iif(value ->> '$.IsNewWeek', 'false', 'true')), 'Wins', value -> '$.WeekWins',
        'BestRank', value -> '$.BestRankOfWeek', 'BestPlace', value -> '$.BestPlace'),
      '' || last, json_patch(value -> '$.LastWeek', json_object(
        'Number', last, 'LastHonor', value -> '$.LastWeek.Honor', 'BestPlace', 1, 'HasBadge', json('true')))),
    'Seasons', json_object(
      '' || round, json_object(
        'HasMatched', json(iif(value ->> '$.MatchRound' = round, 'true', 'false')), 'BestRank', value -> '$.BestRankOfSeason',
        'DaysFought', value -> '$.DaysFought', 'HasWholeKit', json(iif(value ->> '$.CollectedRound' = round, 'true', 'false'))),
      '' || (round - 1), json_object('BestRank', value -> '$.BestRankOfLastSeason'))))
  FROM (
    SELECT user_id player, value ->> '$.Week' week, value ->> '$.Round' round,
      min(coalesce(value ->> '$.LastWeek.Week', 0), (value ->> '$.Week') - 1) last
    FROM notes WHERE name = 'arena' AND value -> '$.Weeks' IS NULL AND value ->> '$.Week' > 0)
  WHERE name = 'arena' AND user_id = player;
