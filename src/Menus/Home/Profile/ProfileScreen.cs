namespace Kestrova;

/// <summary>The player's name, rank, achievements and statistics.</summary>
public sealed partial class ProfileScreen : Q_Panel
{
    public const string Name = "AchievementsStatsScreen_UGUI";

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(MessageManagerScript.OnRefreshPlayerName, UpdatePlayer);
    }

    void UpdatePlayer()
    {
        userNameTextMesh.Value = Utility.EscapeName(PersistentDataManager.GetDisplayedName());
        EmblemPopup.DrawEmblem(emblem, PersistentDataManager.GetPictureUrl()!);
    }

    /// <summary>Asks for another name. In the lesson that asks for a name, players can't leave without one.</summary>
    static void Rename()
    {
        var isAsked = FtueManager.self is { IsProfile: true };
        D_Panel_LoginScreen.Open(new(name =>
        {
            PlayerName.Change(name);
            if (isAsked)
                Rudid4HVA.FTUEHVA("FTUE_Player_Name_Create");
        }, PlayerName.IsChosen ? PersistentDataManager.GetCustomDisplayName()! : "", CanClose: !isAsked));
    }
}
