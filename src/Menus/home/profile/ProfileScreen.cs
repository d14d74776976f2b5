namespace Kestrova;

/// Who the player is and how far he has come.
public sealed partial class ProfileScreen : Q_Panel
{
    public const string Name = "AchievementsStatsScreen_UGUI";

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(MessageManagerScript.OnRefreshPlayerName, ShowName);
    }

    void ShowName() => userNameTextMesh.Value = Utility.ShownName(PersistentDataManager.GetDisplayedName());

    static void Rename() => D_Panel_LoginScreen.Open(new(PlayerName.Change, PlayerName.IsChosen ? PersistentDataManager.GetCustomDisplayName()! : ""));

    /// Over all missions, and the one that is being flown.
    static float CountOf(PlayerStatData statistic) => StatManagerScript.GetStat(statistic.pk) + statistic.statValue;
}
