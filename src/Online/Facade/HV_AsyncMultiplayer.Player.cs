using Brevix;

namespace Kestrova;

/// <summary>The logged-in player, and the backend's objects for them and other users.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>The backend's object for the player; null while nobody is logged in.</summary>
    public BXUser? CurrentPlayerUser { get; private set; }

    /// <summary>True while there is a player with a user name. Checks nothing else.</summary>
    bool isPlayerValid => player is { userName.Length: > 0 };

    static string NameOf(BXUser? user) => user?.attribs.GetValueOrDefault("username") ?? "";

    bool IsCurrentPlayer(BXUser? user) => isPlayerValid && NameOf(user) == player!.userName;

    /// <summary>The backend's object for a user; null without a name.</summary>
    public BXUser? GetUser(HV_Login_Type type, string? name)
    {
        if (type == HV_Login_Type.None || string.IsNullOrEmpty(name))
            return null;

        if (IsCurrentPlayer(CurrentPlayerUser) && name == player!.userName)
            return CurrentPlayerUser;

        return new(type.ToString().ToLowerInvariant(), name);
    }

    BXUser? GetUser(string? name) => GetUser(HV_Login_Type.UserName, name);

    /// <summary>Reports a reply that only matters while a player is logged in.</summary>
    void RaiseSuccess<T>(Signal<T, string?> signal, T result, string? tag)
    {
        OnSuccess(result, tag);
        if (isPlayerValid)
            signal.Raise(result, tag);
    }

    void RaiseSuccess(Signal<string?> signal, string? tag)
    {
        OnSuccess(null, tag);
        if (isPlayerValid)
            signal.Raise(tag);
    }

    /// <summary>Copies the player's own profile into their record.</summary>
    void InitializePlayer(BXUser user)
    {
        var isFirst = CurrentPlayerUser is null;
        CurrentPlayerUser = user;
        HV_Player.Current ??= new();
        var player = HV_Player.Current;
        player.CopyFrom(user);
        player.user.profileScores!.loggedInOn = $"{player.loggedInOn}";
        if (isFirst)
            ApplyDisplayName();

        HV_ServerLayer.BXUserInventory?.owner.id = player.userName;
        Remember(player);
        foreach (var clan in (user.groups ?? []).OfType<BXClan>().Where(clan => !player.IsJoinedToClan(clan.IdToString())).ToList())
            InitializeClan(clan);   // a clan that the player has already is newer here
    }

    /// <summary>Remembers the player on this machine.</summary>
    void Remember(HV_Player player)
    {
        if (IsLoginCreated && (userName, name) == (player.userName, player.user.name))
            return;

        userName = player.userName;
        name = player.user.name;
        if (loginType == HV_Login_Type.None)
            loginType = HV_Login_Type.UserName;

        Save();
    }

    /// <summary>Applies the player's choice of how names are shown.</summary>
    void ApplyDisplayName()
    {
        if (Enum.TryParse<HV_DisplayName>(player!.display_name, ignoreCase: true, out var display) && Enum.IsDefined(display))
            HV_ServerLayer.Settings.displayNameFormat = display;
    }
}
