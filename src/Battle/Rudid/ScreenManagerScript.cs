/*
 * Switches panels on two mission messages: the start shows the HUD and hides the end panel, and
 * the end does the reverse. The final state then picks the part for success or failure, and a
 * failure's reason is added to its text. Panels that are unset or destroyed are skipped.
 */
namespace Kestrova;

/// <summary>Nothing in the game uses this. Shows the HUD while a mission runs, and then how it ended.</summary>
public sealed class ScreenManagerScript : Component
{
    public SceneObject? m_MissionHUDPanel { get => field.NullIfDestroyed(); set; }
    public SceneObject? m_MissionEndPanel { get => field.NullIfDestroyed(); set; }
    public SceneObject? m_HUDAlliesCount { get => field.NullIfDestroyed(); set; }

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.MissionStartEventList, OnMissionStart);
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
    }

    void OnMissionStart()
    {
        Show(m_MissionHUDPanel, true);
        // Read once, as the mission starts: allies that are counted later don't bring the panel
        // up.
        Show(m_HUDAlliesCount, StatManagerScript.GetStat("AlliesSpawned") > 0);
        Show(m_MissionEndPanel, false);
    }

    void OnMissionEnd(MissionState endState)
    {
        Show(m_MissionHUDPanel, false);
        Show(m_MissionEndPanel, true);
        var failedPanel = m_MissionEndPanel?.FindDeep("MissionFailed");
        Show(m_MissionEndPanel?.FindDeep("MissionComplete"), endState == MissionState.Completed);
        Show(failedPanel, endState != MissionState.Completed);
        // Appends to the words already there, so with Failed_TimeExpired a text "Failed" would
        // become "Failed: Time expired".
        if (failedPanel?.Get<Text>() is { } text)
            text.Value += ReasonOf(endState);
    }

    static string ReasonOf(MissionState end) => end switch
    {
        MissionState.Failed_RudidKilled => ": Zuvez destroyed",
        MissionState.Failed_AlliesKilled => ": Allies killed",
        MissionState.Failed_AlliesDefeated => ": Allies defeated",
        MissionState.Failed_EnemyAtPoint => ": Enemy reached objective",
        MissionState.Failed_TimeExpired => ": Time expired",
        MissionState.Failed_ChallengesNotCompleted => ": Challenges Not Completed",
        _ => "",
    };

    static void Show(SceneObject? panel, bool isVisible)
    {
        if (panel != null)
            panel.Active = isVisible;
    }
}
