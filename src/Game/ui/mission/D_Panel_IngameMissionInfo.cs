namespace Kestrova;

/// Says what a mission is about, for a few seconds or until the player has read it.
public sealed partial class D_Panel_IngameMissionInfo : Component
{
    sealed class Next
    {
        public MissionStaticData? Mission;
        public float Time = 1;
        public Action? Answer;
    }

    static readonly PerGame<Next> next = new();

    /// For the next popup.
    public static void SetPopupInformation(MissionStaticData? data, float popupTime, Action inOkResponse) =>
        (next.Value.Mission, next.Value.Time, next.Value.Answer) = (data, popupTime, inOkResponse);

    protected override void OnStarted() => After(next.Value.Time, nameof(Close));

    void Close()
    {
        Owner.Destroy();
        next.Value.Answer?.Invoke();
    }
}
