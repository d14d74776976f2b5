namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_CheatPopup
{
    /// <summary>Players' builds have no such screen.</summary>
    static readonly Template? view = Build.IsDevelopment ? new(RUDID_PanelManager.TemplateFolder + "CheatPopUp_UGUI", BuildControls) : null;

    public static void BuildControls(SceneObject o)
    {
        var popup = o.Add<D_Panel_CheatPopup>();
        o.Screen();
        o.Header("Cheats", RUDID_PanelManager.PreviousState);
        var page = o.Page().Column(Look.Gap).Left(Look.Margin).Right(Look.Margin).Top(Look.HeaderHeight + Look.Gap);

        var purse = Group("Purse");
        Add(purse, "Fill", "cash", popup.FillWalletCheat);
        Add(purse, "Empty", "cash", popup.ClearWalletCheat);
        Add(purse, "Renew offers", "shop", popup.MaxOutCheat);
        Add(purse, "Everything", "gift", popup.GiveEveryThingCheat);

        var hangar = Group("Hangar");
        Add(hangar, "Unlock drones", "drone", popup.UnlockAllDronesCheat);
        Add(hangar, "Upgrade this drone", "upgrade", popup.UpgradeRudidFullyCheat);
        Add(hangar, "Unlock weapons", "cannon", popup.UnlockAllWeaponsCheat);
        Add(hangar, "Upgrade its weapons", "upgrade", popup.UpgradeAllEquipedWeaponsCheat);

        var campaign = Group("Campaign");
        Add(campaign, "Next rank", "experience", popup.AddLevelCheat);
        Add(campaign, "Win this mission", "check", popup.UnlockMissionCheat);
        popup.lableUnlockAllMissions = Add(campaign, "Missions", "lock", popup.UnlockAllMissionsCheat);
        Add(campaign, "Game speed", "timer", () => TIMEScale.ISShowTime = !TIMEScale.ISShowTime);
        Add(campaign, "Records", "online", () => RUDID_PanelManager.GoToState("ScoreTest_UGUI"));

        SceneObject Group(string title) => page.Panel(title).Row(12, Align.Stretch).Even();

        static Button Add(SceneObject row, string label, string icon, Action command)
        {
            var button = row.Button(label, icon).Height(64);
            button.Clicked += command;
            return button;
        }
    }
}
