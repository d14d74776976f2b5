namespace Kestrova;

/// <summary>Nothing in the game uses this. A clock whose minutes, tens of seconds and seconds stand apart.</summary>
public sealed class MissionTimeTextScript : Component
{
    public Text? m_MinuteTextMesh;
    public Text? m_TenSecondsTextMesh;
    public Text? m_SecondsTextMesh;

    float? timeLimit;

    public static float M_MissionTime => MissionManagerScript.MissionTimeElapsed;

    protected override void OnCreated()
    {
        Owner.GetOrAdd<Rectangle>().IsNeverMirrored = true;   // else right-to-left languages would put the seconds first
        Listen(MessageManagerScript.OnReadyToPlay, ReadyToPlay);
        Listen(MessageManagerScript.MissionTimeContrainedEventList, OnIsTimeContrained);
        Listen(MessageManagerScript.MissionEndEventList, _ => CancelCalls());
    }

    void ReadyToPlay()
    {
        UpdateTime();
        Every(1, UpdateTime);
    }

    void OnIsTimeContrained(float limit)
    {
        timeLimit = limit;
        UpdateTime();
    }

    void UpdateTime()
    {
        var seconds = (int)MathF.Max(0, timeLimit is { } limit ? limit - M_MissionTime : M_MissionTime);
        m_MinuteTextMesh?.Value = $"{seconds / 60}";
        m_TenSecondsTextMesh?.Value = $"{seconds / 10 % 6}";
        m_SecondsTextMesh?.Value = $"{seconds % 10}";
    }
}
