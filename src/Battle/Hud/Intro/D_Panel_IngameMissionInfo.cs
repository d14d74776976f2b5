/*
 * Keeps the mission popup open until its time has run out or the button is pressed. Both ways lead
 * through Continue to ExitPanel, which closes the panel and then calls the answer.
 */
namespace Kestrova;

/// <summary>Says what a mission is about, for a few seconds or until the player has read it.</summary>
public sealed partial class D_Panel_IngameMissionInfo : Q_Panel
{
    sealed record Inputs(MissionStaticData? Mission, float Time, Action Answer);

    Inputs inputs = null!;
    Bar timeBar = null!;

    /// <summary>Sets what the next popup shows.</summary>
    public static void SetPopupInformation(MissionStaticData? data, float popupTime, Action inOkResponse) =>
        popup.Next = new(data, popupTime, inOkResponse);

    bool IsFirstStoryLesson => inputs.Mission?.missionPkAsEnum == Mission.Story_T1_M1
        && !PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.Player_Profile);

    protected override void OnStarted()
    {
        After(inputs.Time, Continue);
        if (IsFirstStoryLesson)
            Rudid4HVA.FTUEHVA("FTUE_Living_Hell_1_Instruction");
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Takes off this frame's share of the whole time: 0.02 of 4 seconds is 0.005. The bar ends
        // nothing itself; the call set up in OnStarted does.
        timeBar.Value -= Time.Delta / inputs.Time;
        timeBar.SkipAnimation();
    }

    void Continue() => ExitPanel(YesAnswer);

    public override void ExitPanel(params string[] parameters)
    {
        if (IsFirstStoryLesson)
            Rudid4HVA.FTUEHVA("FTUE_Living_Hell_1_Instruction_Continue");

        OnClose();
        // An exit without YesAnswer in first place closes the popup but never calls the answer.
        if (parameters is [YesAnswer, ..])
            inputs.Answer();
    }
}
