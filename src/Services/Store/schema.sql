-- Times are seconds since 1970. A row with 'until' expires then. An owner is a player, or a group. 'known' is a name in lowercase, so that no other
-- differs from it only by capitals.
-- Stores outlive versions: add tables and indexes as you like, but never change what a table holds.

-- accounts
CREATE TABLE IF NOT EXISTS player (id text PRIMARY KEY, made bigint NOT NULL, is_bot bigint NOT NULL DEFAULT 0);
CREATE TABLE IF NOT EXISTS guest (id text PRIMARY KEY, secret text NOT NULL, player text NOT NULL);
CREATE INDEX IF NOT EXISTS guest_player ON guest (player);
CREATE TABLE IF NOT EXISTS game_key (digest text PRIMARY KEY, player text NOT NULL, made bigint NOT NULL);
CREATE TABLE IF NOT EXISTS save (player text PRIMARY KEY, content text NOT NULL, token text NOT NULL, saved double precision NOT NULL, saver text NOT NULL);
CREATE TABLE IF NOT EXISTS save_origin (player text PRIMARY KEY, token text NOT NULL);
-- replies to changes, kept for retries
CREATE TABLE IF NOT EXISTS answered (id text, player text, reply text NOT NULL, until bigint NOT NULL, PRIMARY KEY (player, id));
CREATE INDEX IF NOT EXISTS answered_until ON answered (until);

-- players: their logins ('visit'), the ids by which they are found ('identity'), their wallets ('purse') and texts ('state')
CREATE TABLE IF NOT EXISTS visit (digest text PRIMARY KEY, player text NOT NULL, until bigint NOT NULL);
CREATE INDEX IF NOT EXISTS visit_player ON visit (player);
CREATE INDEX IF NOT EXISTS visit_until ON visit (until);
CREATE TABLE IF NOT EXISTS profile (player text PRIMARY KEY, joined bigint NOT NULL);
CREATE TABLE IF NOT EXISTS identity (kind text, value text, player text NOT NULL, PRIMARY KEY (kind, value));
CREATE INDEX IF NOT EXISTS identity_player ON identity (player);
CREATE TABLE IF NOT EXISTS attribute (owner text, name text, value text NOT NULL, PRIMARY KEY (owner, name));
CREATE INDEX IF NOT EXISTS attribute_value ON attribute (name, substr(value, 1, 100));
CREATE TABLE IF NOT EXISTS score (owner text, name text, value double precision NOT NULL, PRIMARY KEY (owner, name));
CREATE INDEX IF NOT EXISTS score_value ON score (name, value);
CREATE TABLE IF NOT EXISTS purse (owner text, currency text, amount double precision NOT NULL, PRIMARY KEY (owner, currency));
CREATE TABLE IF NOT EXISTS state (owner text, name text, value text NOT NULL, modified bigint NOT NULL, PRIMARY KEY (owner, name));

-- Zuvez accounts, and what players send each other by the game's own service
CREATE TABLE IF NOT EXISTS account (
    id text PRIMARY KEY, name text NOT NULL, known text NOT NULL UNIQUE, password text NOT NULL, email text NOT NULL,
    player text UNIQUE, score double precision NOT NULL);
CREATE TABLE IF NOT EXISTS account_token (digest text PRIMARY KEY, account text NOT NULL, until bigint NOT NULL);
CREATE TABLE IF NOT EXISTS account_friend (account text, friend text, PRIMARY KEY (account, friend));
CREATE TABLE IF NOT EXISTS present (id integer PRIMARY KEY, player text NOT NULL, sender text NOT NULL, data text NOT NULL);
CREATE INDEX IF NOT EXISTS present_player ON present (player);
CREATE TABLE IF NOT EXISTS mission_score (
    board text, player text, score bigint NOT NULL, meta text NOT NULL, reached bigint NOT NULL, PRIMARY KEY (board, player));
CREATE INDEX IF NOT EXISTS mission_score_best ON mission_score (board, score);
CREATE INDEX IF NOT EXISTS mission_score_player ON mission_score (player);

-- what the services brought along themselves
-- 'world' holds the services' notes about their own data
CREATE TABLE IF NOT EXISTS world (name text PRIMARY KEY, value text NOT NULL);
CREATE TABLE IF NOT EXISTS program (id text PRIMARY KEY, chat text NOT NULL, seen bigint NOT NULL);
-- 'here' is the number of players who wait in the room
CREATE TABLE IF NOT EXISTS room (id text PRIMARY KEY, kind text NOT NULL, here bigint NOT NULL, home text NOT NULL, until bigint NOT NULL);
CREATE INDEX IF NOT EXISTS room_kind ON room (kind, here);
CREATE TABLE IF NOT EXISTS room_code (code text PRIMARY KEY, until bigint NOT NULL);

-- what players are told, and tell each other
CREATE TABLE IF NOT EXISTS mail (id integer PRIMARY KEY, player text NOT NULL, body text NOT NULL, topic text NOT NULL, made bigint NOT NULL, sent bigint);
CREATE INDEX IF NOT EXISTS mail_player ON mail (player, id);
CREATE TABLE IF NOT EXISTS timer (id integer PRIMARY KEY, player text NOT NULL, period bigint NOT NULL, due bigint NOT NULL);
CREATE INDEX IF NOT EXISTS timer_player ON timer (player);
CREATE TABLE IF NOT EXISTS friend (player text, friend text, PRIMARY KEY (player, friend));
CREATE INDEX IF NOT EXISTS friend_friend ON friend (friend);
CREATE TABLE IF NOT EXISTS friend_request (id integer PRIMARY KEY, asker text NOT NULL, asked text NOT NULL, until bigint NOT NULL);
CREATE INDEX IF NOT EXISTS friend_request_asked ON friend_request (asked);
CREATE INDEX IF NOT EXISTS friend_request_asker ON friend_request (asker);
CREATE TABLE IF NOT EXISTS gift_request (
    id integer PRIMARY KEY, asker text NOT NULL, item text NOT NULL, wanted bigint NOT NULL, given bigint NOT NULL, asked bigint NOT NULL, until bigint NOT NULL);
CREATE INDEX IF NOT EXISTS gift_request_asker ON gift_request (asker);
CREATE INDEX IF NOT EXISTS gift_request_until ON gift_request (until);
CREATE TABLE IF NOT EXISTS gift_asked (request bigint, player text, PRIMARY KEY (player, request));
CREATE INDEX IF NOT EXISTS gift_asked_request ON gift_asked (request);
CREATE TABLE IF NOT EXISTS gift (id integer PRIMARY KEY, giver text NOT NULL, receiver text NOT NULL, request bigint NOT NULL);
CREATE INDEX IF NOT EXISTS gift_giver ON gift (giver, request);
CREATE INDEX IF NOT EXISTS gift_for_request ON gift (request);
CREATE TABLE IF NOT EXISTS post (id integer PRIMARY KEY, player text NOT NULL, type text NOT NULL, data text NOT NULL, scopes text NOT NULL, made bigint NOT NULL);
CREATE INDEX IF NOT EXISTS post_made ON post (made);
CREATE INDEX IF NOT EXISTS post_player ON post (player);
CREATE TABLE IF NOT EXISTS invited (player text, mode text, id text, PRIMARY KEY (player, mode, id));
CREATE TABLE IF NOT EXISTS chat_pass (digest text PRIMARY KEY, player text NOT NULL, until bigint NOT NULL);
CREATE INDEX IF NOT EXISTS chat_pass_player ON chat_pass (player);
CREATE TABLE IF NOT EXISTS chat_line (id integer PRIMARY KEY, channel text NOT NULL, nick text NOT NULL, said bigint NOT NULL, text text NOT NULL);
CREATE INDEX IF NOT EXISTS chat_line_channel ON chat_line (channel, id);
CREATE INDEX IF NOT EXISTS chat_line_said ON chat_line (said);

-- what players have
CREATE TABLE IF NOT EXISTS item (
    owner text, item text, units bigint NOT NULL, attributes text NOT NULL, resources text NOT NULL, location text NOT NULL, PRIMARY KEY (owner, item));
CREATE TABLE IF NOT EXISTS quest (player text, quest text, status text NOT NULL, counters text NOT NULL, completions bigint NOT NULL, PRIMARY KEY (player, quest));
CREATE TABLE IF NOT EXISTS record (of text, id text, owner text NOT NULL, value text NOT NULL, made bigint NOT NULL, PRIMARY KEY (of, id));
CREATE INDEX IF NOT EXISTS record_owner ON record (owner);
CREATE INDEX IF NOT EXISTS record_made ON record (of, made, id);
CREATE TABLE IF NOT EXISTS record_key (of text, id text, owner text NOT NULL, first text NOT NULL, PRIMARY KEY (of, id));
CREATE INDEX IF NOT EXISTS record_key_first ON record_key (of, first);
CREATE INDEX IF NOT EXISTS record_key_owner ON record_key (owner);

-- clans and factions, with their own attributes, scores, purses, states and items. 'least' and 'most' limit the number of members
CREATE TABLE IF NOT EXISTS clan (
    id text PRIMARY KEY, kind text NOT NULL, name text NOT NULL, known text NOT NULL UNIQUE, description text NOT NULL, image text NOT NULL,
    membership text NOT NULL, least bigint NOT NULL, most bigint NOT NULL);
CREATE INDEX IF NOT EXISTS clan_name ON clan (kind, name, id);
CREATE TABLE IF NOT EXISTS member (player text, kind text, clan text NOT NULL, role text NOT NULL, joined bigint NOT NULL, PRIMARY KEY (player, kind));
CREATE INDEX IF NOT EXISTS member_clan ON member (clan);
CREATE TABLE IF NOT EXISTS clan_request (id text PRIMARY KEY, clan text NOT NULL, player text NOT NULL, until bigint NOT NULL, UNIQUE (clan, player));
CREATE INDEX IF NOT EXISTS clan_request_player ON clan_request (player);
CREATE TABLE IF NOT EXISTS clan_invite (
    id text PRIMARY KEY, clan text NOT NULL, player text NOT NULL, sent bigint NOT NULL, until bigint NOT NULL, role text NOT NULL);
CREATE INDEX IF NOT EXISTS clan_invite_player ON clan_invite (player);
CREATE TABLE IF NOT EXISTS clan_lock (clan text PRIMARY KEY, holder text NOT NULL, begun bigint NOT NULL, until bigint NOT NULL);
CREATE TABLE IF NOT EXISTS activity (id integer PRIMARY KEY, clan text NOT NULL, type text NOT NULL, creator text NOT NULL, data text NOT NULL, made bigint NOT NULL);
CREATE INDEX IF NOT EXISTS activity_clan ON activity (clan, id);
CREATE INDEX IF NOT EXISTS activity_creator ON activity (creator, id);
CREATE INDEX IF NOT EXISTS activity_made ON activity (made);

-- competitions
CREATE TABLE IF NOT EXISTS entry (board text, owner text, score double precision NOT NULL, reached bigint NOT NULL, PRIMARY KEY (board, owner));
CREATE INDEX IF NOT EXISTS entry_best ON entry (board, score DESC, reached, owner);
CREATE INDEX IF NOT EXISTS entry_owner ON entry (owner);
-- the points that each copy of a player's game has brought to an event: the column game holds the id under which a copy reports them
CREATE TABLE IF NOT EXISTS flown (
    board text, owner text, game text, points double precision NOT NULL, until bigint NOT NULL, PRIMARY KEY (board, owner, game));
CREATE INDEX IF NOT EXISTS flown_owner ON flown (owner);
CREATE INDEX IF NOT EXISTS flown_until ON flown (until);
-- the rules with which a league has opened
CREATE TABLE IF NOT EXISTS opened (league text PRIMARY KEY, template text NOT NULL, until bigint NOT NULL);
-- up to when a player has been told about leagues
CREATE TABLE IF NOT EXISTS league_mark (player text PRIMARY KEY, told bigint NOT NULL);
-- groups of competitors
CREATE TABLE IF NOT EXISTS segment (id text PRIMARY KEY, league text NOT NULL, kind text NOT NULL, made bigint NOT NULL);
CREATE INDEX IF NOT EXISTS segment_league ON segment (league);
CREATE TABLE IF NOT EXISTS segment_member (segment text, member text, PRIMARY KEY (segment, member));
CREATE INDEX IF NOT EXISTS segment_member_member ON segment_member (member);
CREATE TABLE IF NOT EXISTS match (
    id text PRIMARY KEY, player text NOT NULL, opponent text NOT NULL, result text NOT NULL, league text NOT NULL, score double precision NOT NULL,
    other double precision NOT NULL, custom text NOT NULL, made bigint NOT NULL);
CREATE INDEX IF NOT EXISTS match_player ON match (player, made);
CREATE INDEX IF NOT EXISTS match_opponent ON match (opponent, made);
CREATE TABLE IF NOT EXISTS session (
    id text PRIMARY KEY, owner text NOT NULL, league text NOT NULL, is_turn_based bigint NOT NULL, switches_turn bigint NOT NULL, made bigint NOT NULL, ended bigint);
CREATE INDEX IF NOT EXISTS session_ended ON session (ended);
CREATE TABLE IF NOT EXISTS seat (
    session text, player text, state text NOT NULL, score double precision NOT NULL, result text NOT NULL, number bigint NOT NULL, PRIMARY KEY (session, player));
CREATE INDEX IF NOT EXISTS seat_player ON seat (player);

-- what the game's plugins keep
CREATE TABLE IF NOT EXISTS ticker (id text PRIMARY KEY, sender text NOT NULL, data text NOT NULL, made bigint NOT NULL);
CREATE INDEX IF NOT EXISTS ticker_made ON ticker (made);
CREATE TABLE IF NOT EXISTS code_use (
    id text PRIMARY KEY, code text NOT NULL, installation text NOT NULL, until bigint NOT NULL, is_done bigint NOT NULL, UNIQUE (code, installation));
CREATE TABLE IF NOT EXISTS open_score (
    period text, game text, id text, country text NOT NULL, point bigint NOT NULL, details text NOT NULL, PRIMARY KEY (period, game, id));
CREATE INDEX IF NOT EXISTS open_score_best ON open_score (period, game, point);
