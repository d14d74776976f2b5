namespace Kestrova;

/// Says what a mission is about, for a few seconds or until the player has read it.
public sealed partial class D_Panel_IngameMissionInfo : Q_Panel
{
    const int FirstStoryLesson = 7;

    sealed class Next
    {
        public MissionStaticData? Mission;
        public float Time = 1;
        public Action? Answer;
    }

    static readonly PerGame<Next> next = new();

    Bar timeLeft = null!;

    /// For the next popup.
    public static void SetPopupInformation(MissionStaticData? data, float popupTime, Action inOkResponse) =>
        (next.Value.Mission, next.Value.Time, next.Value.Answer) = (data, popupTime, inOkResponse);

    static bool IsFirstStoryMission => next.Value.Mission?.missionPkAsEnum == Mission.Story_T1_M1
        && !PersistentDataManager.IsFTUETutorialStateFinished(FirstStoryLesson);

    protected override void OnStarted()
    {
        After(next.Value.Time, nameof(Continue));
        if (IsFirstStoryMission)
            Rudid4HVA.FTUEHVA("FTUE_Living_Hell_1_Instruction");
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        timeLeft.Value -= Time.Delta / next.Value.Time;
        timeLeft.Jump();
    }

    void Continue() => ExitPanel("1");

    public override void ExitPanel(params string[] parameters)
    {
        if (IsFirstStoryMission)
            Rudid4HVA.FTUEHVA("FTUE_Living_Hell_1_Instruction_Continue");
        RUDID_PanelManager.DeactivatePopUp(Owner.Name);
        if (parameters is ["1", ..])
            next.Value.Answer?.Invoke();
    }
}
