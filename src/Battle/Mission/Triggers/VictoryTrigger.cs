namespace Kestrova;

/// <summary>Does something when the mission is won: what the last look is to show begins then.</summary>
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
