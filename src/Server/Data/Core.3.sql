-- When the server last stored something, and when its clock was last set back, in milliseconds.
CREATE TABLE clock (latest INTEGER NOT NULL, set_back INTEGER NOT NULL) STRICT;
INSERT INTO clock SELECT coalesce(max(made), 0), 0 FROM replies;
