-- The player's day at the time of the purchase; null for older ones, and for those of a clock that was ahead.
ALTER TABLE receipts ADD COLUMN day INTEGER;
