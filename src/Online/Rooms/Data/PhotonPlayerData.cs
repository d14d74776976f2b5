using Brevix;

namespace Kestrova;

/// <summary>All that a client knows of one member of the room, human or not.</summary>
public sealed class PhotonPlayerData(int an, PhotonPlayerDetails? details, PhotonPlayerStats? stats, PhotonPlayerGameState? state,
    PhotonPlayerTriggers? triggers, eScreen screen = eScreen.None, int sub_screen = 0)
{
    const string ScreenKey = "screen";
    const int MaxSilenceMs = 60_000;

    /// <summary>The member's number in the room.</summary>
    public int an { get; private set; } = an;
    public PhotonPlayerDetails? details { get; private set; } = details;
    public PhotonPlayerStats? stats { get; private set; } = stats;
    public PhotonPlayerGameState? state { get; private set; } = state;

    /// <summary>The room's copy of the milestones that the member has passed. The match keeps a record of its own.</summary>
    public PhotonPlayerTriggers? triggers { get; private set; } = triggers;

    public eScreen screen { get; private set; } = screen;
    public int sub_screen { get; private set; } = sub_screen;

    /// <summary>Server time of the member's last message.</summary>
    public int LastTimestamp { get; private set; } = int.MinValue;

    public bool IsBot => details is { isBot: true };
    public string NickName => details?.name ?? "";

    /// <summary>True if the server has passed on no message from this player for a minute.</summary>
    public bool ConsiderHasLeft =>
        PhotonManager.IsUserConnectedToRoom && !IsBot && unchecked(PhotonManager.ServerTime - LastTimestamp) > MaxSilenceMs;

    IEnumerable<PhotonData> Blocks => new PhotonData?[] { details, stats, state, triggers }.OfType<PhotonData>();

    /// <summary>Stores a server time if it is later. Server times wrap around, so only their difference says which is later.</summary>
    void UpdateLastTimestamp(int time)
    {
        if (LastTimestamp == int.MinValue || (unchecked(time - LastTimestamp) > 0 && time != int.MinValue))
            LastTimestamp = time;
    }

    /// <summary>Applies the values that a member has sent.</summary>
    public void RefreshData(RoomMember player, RoomValues changedProps)
    {
        if (!PhotonManager.IsUserConnectedToRoom || player.Number != an)
            return;

        if (changedProps.TryGetValue(PhotonManager.LastTimestampKey, out var timestamp) && timestamp is int time)
            UpdateLastTimestamp(time);

        details = Refresh(details, changedProps.Find<string>(PhotonPlayerDetails.Key), PhotonPlayerDetails.Read);
        details?.isBot = player.IsBot;   // a person may say that they are a computer player
        stats = Refresh(stats, changedProps.Find<string>(PhotonPlayerStats.Key), PhotonPlayerStats.Read);
        state = Refresh(state, changedProps.Find<string>(PhotonPlayerGameState.Key), PhotonPlayerGameState.Read);
        triggers = Refresh(triggers, changedProps.Find<string>(PhotonPlayerTriggers.Key), PhotonPlayerTriggers.Read);
        if (changedProps.Find<string>(ScreenKey) is { } shown)
        {
            DeserializeScreen(shown);
            if (an == PhotonManager.MasterActorNumber)
                PhotonManager.Instance!.RefreshBotScreenData(this);
        }
    }

    T? Refresh<T>(T? block, string? text, Func<JsonMap?, T?> read) where T : PhotonData
    {
        if (text == null)
            return block;

        if (block != null)
            block.DeSerialize(text);
        else if (read(WireJson.Read(text)) is { } first)
        {
            block = first;
            block.an = an;
            block.IsTimeSyncedOnce = true;
        }

        if (block == null || block.an == an)
            return block;

        block.Clear();   // a block that had no number yet accepts the data of any member
        return null;
    }

    /// <summary>Takes over what is newer in another record of the same member, such as the master's record of a computer player.</summary>
    public void Copy(PhotonPlayerData? other)
    {
        if (other == null || other.an != an)
            return;

        if (other.IsBot)
            UpdateLastTimestamp(PhotonManager.ServerTime);

        UpdateLastTimestamp(other.LastTimestamp);
        details = Merge(details, other.details, () => new(an, other.NickName, other.IsBot));
        state = Merge(state, other.state, () => new(an, other.IsBot));
        stats = Merge(stats, other.stats, () => new(an, other.IsBot));
        triggers = Merge(triggers, other.triggers, () => new(an, other.IsBot));
        CopyScreen(other);
    }

    static T? Merge<T>(T? current, T? other, Func<T> make) where T : PhotonData
    {
        if (other == null)
            return current;

        current ??= make();
        if (current.IsValid(other.ts, other.an, other.m))   // neither cleared nor older
            current.Copy(other);

        return current;
    }

    /// <summary>Moves the member to the other's screen, but never back to an earlier one.</summary>
    public void CopyScreen(PhotonPlayerData other)
    {
        if (other.screen >= screen)
        {
            screen = other.screen;
            sub_screen = other.sub_screen;
        }
    }

    /// <summary>Sends all of the member's data to the room, changed or not.</summary>
    public void UpdateData()
    {
        if (!PhotonManager.CanUpdatePlayer(an))
            return;

        var time = PhotonManager.ServerTime;
        var changes = new RoomValues();
        foreach (var block in Blocks)
            if (block.an == an && block.TryStamp(time))
            {
                block.IsDirty = false;
                block.IsTimeSyncedOnce = true;
                changes[block.Property] = block.Serialize();
            }

        changes[ScreenKey] = SerializeScreen(screen, sub_screen);
        if (PhotonManager.Instance!.Room!.Find(an) is not { } member)
            return;

        changes[PhotonManager.LastTimestampKey] = time;
        if (IsBot)
            PhotonManager.Instance.RaiseUpdatePropertiesEvent(an, changes, bUpdateNow: true);
        else
            PhotonManager.Instance.Client.WriteMember(member.Number, changes);
    }

    /// <summary>Sends the member's new screen. This record changes when the server sends it back.</summary>
    public void UpdateScreen(eScreen screen, int sub_screen)
    {
        if (PhotonManager.CanUpdatePlayer(an) && screen >= this.screen && PhotonManager.Instance!.Room!.Find(an) is { } member)
            PhotonManager.Instance.Client.WriteMember(member.Number,
                new() { [ScreenKey] = SerializeScreen(screen, sub_screen), [PhotonManager.LastTimestampKey] = PhotonManager.ServerTime });
    }

    public static string SerializeScreen(eScreen screen, int sub_screen) => $"{(int)screen};{sub_screen}";

    void DeserializeScreen(string text)
    {
        if (text.Split(';') is not [var first, var second, ..] || !int.TryParse(first, out var shown) || !int.TryParse(second, out var part))
            return;

        if ((eScreen)shown >= screen)
        {
            screen = (eScreen)shown;
            sub_screen = part;
        }
    }

    /// <summary>Gives a computer player its number, which isn't known when it is made.</summary>
    public void SetActorNumber(int an)
    {
        if (!IsBot)
            return;

        this.an = an;
        foreach (var block in Blocks)
            block.an = an;
    }

    /// <summary>The data that a player sends when joining, so that the server has them from the start.</summary>
    public RoomValues CreateJoinValues()
    {
        var values = new RoomValues();
        if (details != null)
        {
            values[PhotonPlayerDetails.Key] = details.Serialize();
            values[PhotonManager.IsBotKey] = details.isBot;
        }

        foreach (var block in Blocks.Where(block => block != details))
            values[block.Property] = block.Serialize();

        values[PhotonManager.LastTimestampKey] = int.MinValue;
        values[ScreenKey] = SerializeScreen(screen, sub_screen);
        return values;
    }

    /// <summary>All data as a member's values, each part in a new version.</summary>
    public RoomValues CreateUpdatedValues(int time)
    {
        foreach (var block in Blocks)
            if (block.TryStamp(block.ts))   // raises the count, but keeps the time
            {
                block.IsDirty = false;
                block.IsTimeSyncedOnce = true;
            }

        var values = CreateJoinValues();
        values[PhotonManager.LastTimestampKey] = time;
        return values;
    }

    public JsonMap ToJsonMap() => new()
    {
        ["an"] = an, ["details"] = details?.ToJsonMap(), ["stats"] = stats?.ToJsonMap(), ["state"] = state?.ToJsonMap(), ["triggers"] = triggers?.ToJsonMap(),
        ["screen"] = (int)screen, ["sub_screen"] = sub_screen,
    };

    public static PhotonPlayerData? Read(JsonMap? map)
    {
        try
        {
            return map == null ? null : new(PhotonData.GetInt(map, "an"), PhotonPlayerDetails.Read(map.Find<JsonMap>("details")),
                PhotonPlayerStats.Read(map.Find<JsonMap>("stats")), PhotonPlayerGameState.Read(map.Find<JsonMap>("state")),
                PhotonPlayerTriggers.Read(map.Find<JsonMap>("triggers")), (eScreen)PhotonData.GetInt(map, "screen"), PhotonData.GetInt(map, "sub_screen"));
        }
        catch (FormatException)
        {
            return null;   // other players' games send this, so it may be anything
        }
    }

    public void Clear()
    {
        foreach (var block in Blocks)
            block.Clear();

        an = 0;
        screen = eScreen.None;
        sub_screen = 0;
        details = null;
        stats = null;
        state = null;
        triggers = null;
    }
}
