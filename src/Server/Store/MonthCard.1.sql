-- The daily rewards used to leave a mark each.
INSERT INTO notes
SELECT user_id, 'monthCard/rewards', json_object('Period', max(CAST(substr(name, 7) AS INTEGER)), 'Count', count(*))
FROM marks WHERE name LIKE 'daily/%' GROUP BY user_id;
DELETE FROM marks WHERE name LIKE 'daily/%';
