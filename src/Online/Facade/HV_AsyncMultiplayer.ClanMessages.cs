/*
 * Turns messages from the mailbox into changes of the player's clan and into events.
 * HandleClanMessage picks a case by the message's type, its data and the player's present clan; a
 * message that fits no case does nothing. An acceptance starts an entry with EnterClan, while
 * removal and dissolution go through TryLeaveClan.
 */
using Brevix;
using static Brevix.BXMsgType;

namespace Kestrova;

/// <summary>Reads the mailbox's messages about clans.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>
    /// Needs a player, since the cases read it without a check for null.
    /// </summary>
    void HandleClanMessage(BXNotificationMessage message, string? tag)
    {
        var attributes = message.custom_attrs;
        switch (message.type, message.data)
        {
            case (MSG_TYPE_EVENT_JOINED, _):
                var group = attributes.GetMap("group");
                var isClanInLeague = GetText("event_type").Contains("league") && group.GetText("group_type").Contains("clan");
                if (isClanInLeague && player!.IsJoinedToClan(group.GetText("group_id")))
                    OnClanJoinedLeagueGroup.Raise(player.leagues.GetLeague(GetText("event_id")));

                break;
            // An acceptance is ignored once the player is in a clan, so a late message can't move
            // them to another.
            case (MSG_TYPE_GROUP_MEMB_REQ_ACCEPTED, BXClan clan) when !player!.HasJoinedClan:
                player.recentClanJoinedTimestamp = TimeInSeconds;
                EnterClan(clan.IdToString(), tag);
                break;
            case (MSG_TYPE_GROUP_MEMB_REQ_REJECTED, BXClan clan) when !player!.HasJoinedClan:
                OnClanJoinRequestRejected.Raise(HV_Clan.Create(clan)!);
                break;
            case (MSG_TYPE_GROUP_MEMBER_LEFT, _) when player!.IsJoinedToClan(GetText("clan_id")):
                FetchNextClanActivities(null);
                break;
            case (MSG_TYPE_GROUP_MEMBER_REMOVED, _):
                var name = GetText("clan_name");
                var id = GetText("clan_id");
                // The result isn't needed: a failed poll may already have taken the player out,
                // and the kick must still be reported.
                TryLeaveClan(name, id);
                if (id != "")
                {
                    var removedMember = player!.CreateUser();
                    OnRemoveClanMemberSuccessEvent.Raise(removedMember, "CLAN_MEMBER_REMOVED");
                }

                OnClanMemberKickedEvent.Raise(name, id, userName, attributes.GetMap("initiator").GetText("id"));
                break;
            case (MSG_TYPE_GROUP_DISSOLVED, BXClan clan):
                var endedName = clan.name ?? "";
                var endedId = clan.IdToString();
                // False if the player has left already, as after deleting the clan themselves. The
                // deletion then isn't reported twice, but the dissolution still is.
                if (TryLeaveClan(endedName, endedId))
                    OnDeleteClanSuccessEvent.Raise(endedName, endedId, endedName);

                OnClanDissolvedEvent.Raise(endedName, endedId, NameOf(clan.owner));
                break;
        }

        // A missing value, or one that isn't text, becomes an empty string.
        string GetText(string key) => attributes.GetValueOrDefault(key) as string ?? "";
    }

    /// <summary>Takes the player out of the clan. False when they weren't in it.</summary>
    bool TryLeaveClan(string name, string id)
    {
        if (!player!.IsJoinedToClan(id))
            return false;

        // Cleared before the event, so that its receivers find the player without a clan. A second
        // call for the same clan returns false and raises nothing.
        player.ClearClan();
        OnPlayerLeftClanEvent.Raise(name, id);
        return true;
    }
}
