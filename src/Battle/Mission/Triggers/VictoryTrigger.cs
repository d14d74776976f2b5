namespace Kestrova;

/// <summary>Acts when the mission is won, so that the closing camera shows it.</summary>
public sealed class VictoryTrigger : ActionTrigger
{
    protected override void OnStarted()
    {
        base.OnStarted();
        Listen(MessageManagerScript.MissionEndEventList, end =>
        {
            if (MissionManagerScript.IsVictory(end))
                Act();
        });
    }
}
