namespace Kestrova;

[InitializedAtStart]
partial class CanvasMenuMain
{
    /// <summary>A lesson's hint that points to the hangar.</summary>
    SceneObject m_FtuePanel = null!;
    Text m_ftueText = null!;

    /// <summary>A lesson's hint that points to the player's profile.</summary>
    SceneObject m_FtuePlayerProfile = null!;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var menu = o.Add<CanvasMenuMain>();
        o.Fill().Add<Canvas>(c => c.Order = 1);
        o.Add<LiveEventEntry>();
        o.Add<Homecoming>();
        CanvasMenuHeader.Build(o);
        AchievementIndicator.Build(o, Look.TabContentTop, PlateKind.Popup);
        menu.m_FtuePanel = o.TipPlate("").Bottom(168).Hidden();
        menu.m_ftueText = menu.m_FtuePanel.GetBelow<Text>(inactiveToo: true)!;
        menu.m_FtuePlayerProfile = o.TipPlate("Label_FtueProfile").Left(Look.Margin).Top(Look.HeaderHeight + 12).Hidden();
    });

    /// <summary>Shows or hides a lesson's hints.</summary>
    void HudFtueData(eFTUE_STATE state, string text, bool isEnable)
    {
        m_ftueText.Value = text;
        m_FtuePanel.Active = isEnable && state == eFTUE_STATE.PLAYER_LOADOUT && !PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.First_ImminentThreat);
        m_FtuePlayerProfile.Active = isEnable && state == eFTUE_STATE.Player_ProfileHud
            && !PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.Player_Profile);
    }
}
