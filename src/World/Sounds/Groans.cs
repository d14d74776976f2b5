namespace Kestrova.World;

/// <summary>Lets one of the infected groan now and then.</summary>
sealed class Groans : Component
{
    const float MinInterval = 5;
    const float MaxInterval = 20;

    protected override void OnEnabled() => WaitForNext();
    protected override void OnDisabled() => CancelCalls();

    void WaitForNext() => After(float.Lerp(MinInterval, MaxInterval, Game.Current.Random.NextSingle()), Groan);

    void Groan()
    {
        if (MissionManagerScript.GetMissionState() == MissionState.InProgress)
            PoolManagerScript.FindPooledObject(SoundTemplates.Groan, Position, Rotation);

        WaitForNext();
    }
}
