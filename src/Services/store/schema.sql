-- Times are seconds since 1970. An owner is a player, or a group.

-- accounts
CREATE TABLE IF NOT EXISTS player (id text PRIMARY KEY, made bigint NOT NULL, is_bot bigint NOT NULL DEFAULT 0);
CREATE TABLE IF NOT EXISTS guest (id text PRIMARY KEY, secret text NOT NULL, player text NOT NULL);
CREATE INDEX IF NOT EXISTS guest_player ON guest (player);
CREATE TABLE IF NOT EXISTS game_key (digest text PRIMARY KEY, player text NOT NULL, made bigint NOT NULL);
CREATE TABLE IF NOT EXISTS save (player text PRIMARY KEY, content text NOT NULL, token text NOT NULL, saved double precision NOT NULL, saver text NOT NULL);
CREATE TABLE IF NOT EXISTS save_token (player text, token text, number bigint NOT NULL, PRIMARY KEY (player, token));
CREATE TABLE IF NOT EXISTS answered (id text, player text, reply text NOT NULL, until bigint NOT NULL, PRIMARY KEY (player, id));
CREATE INDEX IF NOT EXISTS answered_until ON answered (until);

-- players
CREATE TABLE IF NOT EXISTS visit (digest text PRIMARY KEY, player text NOT NULL, until bigint NOT NULL);
CREATE TABLE IF NOT EXISTS profile (player text PRIMARY KEY, joined bigint NOT NULL);
CREATE TABLE IF NOT EXISTS identity (kind text, value text, player text NOT NULL, PRIMARY KEY (kind, value));
CREATE INDEX IF NOT EXISTS identity_player ON identity (player);
CREATE TABLE IF NOT EXISTS attribute (player text, name text, value text NOT NULL, PRIMARY KEY (player, name));
CREATE TABLE IF NOT EXISTS score (owner text, name text, value double precision NOT NULL, PRIMARY KEY (owner, name));
CREATE TABLE IF NOT EXISTS purse (owner text, currency text, amount double precision NOT NULL, PRIMARY KEY (owner, currency));
CREATE TABLE IF NOT EXISTS state (owner text, name text, value text NOT NULL, modified bigint NOT NULL, PRIMARY KEY (owner, name));
