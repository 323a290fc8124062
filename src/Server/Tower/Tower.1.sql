-- Floors used to follow from the tables. Those of the period that runs are kept, since they are dealt and stored now.
UPDATE notes SET value = json_set(value, '$.Periods."' || (value ->> '$.Period') || '".Levels', json(CASE name
  WHEN 'tower/RW' THEN '[1,22,131,18,2,6,54,26,41,19,55,5,27,130,56]'
  WHEN 'tower/LS' THEN '[2,26,40,8,44,132,137,477,483,481,18,6,1,54,41]'
  WHEN 'tower/KJ' THEN '[55,130,134,135,18,2,6,1,54,26,41,19,5,22,27]'
  WHEN 'tower/YS' THEN '[41,19,42,18,2,6,1,54,26,55,5,22,27,130,56]'
  WHEN 'tower/CZ' THEN '[54,480,18,2,6,1,26,41,19,55,5,22,27,130,56]'
  WHEN 'tower/ZR' THEN '[18,6,5,27,56,23,20,478,476,2,1,54,26,41,19]'
  ELSE '[18,2,1,54,41,19,5,22,130,56,23,20,40,8,476,131,135,132,137,483]'
END)) WHERE name IN ('tower/RW', 'tower/LS', 'tower/KJ', 'tower/YS', 'tower/CZ', 'tower/ZR', 'tower/Activity');
UPDATE notes SET value = json_set(value, '$.Run.Level',
  value ->> ('$.Periods."' || (value ->> '$.Period') || '".Levels[' || (value ->> '$.Run.Floor' - 1) || ']'))
  WHERE name LIKE 'tower/%' AND value ->> '$.Run.Floor' > 0;
