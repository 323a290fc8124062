-- What a booked request changed in the player's goods, as JSON, so that it can be undone if the game never took the reply.
ALTER TABLE replies ADD COLUMN change TEXT;
CREATE INDEX replies_by_uuid ON replies (user_id, uuid);
