-- Purchases for money. A receipt is open until the game has reported its gains (rounds); a sale gift's is claimed once.
CREATE TABLE receipts (
  order_id TEXT PRIMARY KEY, user_id INTEGER NOT NULL, product INTEGER NOT NULL, cents INTEGER NOT NULL, made INTEGER NOT NULL,
  rounds INTEGER NOT NULL DEFAULT 0, claimed INTEGER NOT NULL DEFAULT 0
) STRICT;
CREATE INDEX receipts_by_user ON receipts (user_id, product);
