-- Where the clock was set back to after a purchase that it was ahead for. Until the clock gets there again, the purchase counts from then.
ALTER TABLE receipts ADD COLUMN set_back INTEGER;
