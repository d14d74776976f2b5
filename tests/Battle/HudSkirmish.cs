/*
 * Builds a skirmish with the managers and screen state that the HUD needs, and runs it until no
 * popup is left open.
 */
namespace Kestrova.Tests;

/// <summary>A mission that nobody wins, with its HUD.</summary>
static class HudSkirmish
{
    public static Skirmish New(string mission = "Challenge_T1_C3", GameMode mode = GameMode.ChallengMode,
        Action<MissionManagerScript>? prepareMission = null)
    {
        var skirmish = new Skirmish(m =>
        {
            m.m_WinRules = [new() { m_Condition = WinCondition.TimeExpired, m_Threshold = 3600 }];
            new SceneObject("Managers").Add<TimeManagerScript>();
            new SceneObject("Screens").Add<Q_StateManager>(s =>
            {
                s.overrideMainState = false;
                s.mainState = CanvasHUDMain.Name;
            });
            // Runs after the defaults above, so a test can replace the win rule or add objects.
            prepareMission?.Invoke(m);
        }, mode, mission);
        LocalizationPlatform.LoadLocalization();
        skirmish.Game.Run(0.1f);
        // Closing one popup may reveal another, hence a loop and not a single call.
        while (Q_StateManager.self!.IsPopupActive)
            RUDID_PanelManager.DeactivatePopUp();

        skirmish.Game.Run(0.1f);
        return skirmish;
    }

    /// <summary>
    /// Fails with a null reference if no object has exactly this name.
    /// </summary>
    public static Text Text(string name) => Scene.Find(o => o.Name == name)!.Get<Text>()!;
}
