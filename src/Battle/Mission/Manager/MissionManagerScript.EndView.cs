namespace Kestrova;

/// <summary>Turns the last look around houses that hide its target.</summary>
public sealed partial class MissionManagerScript
{
    /// <summary>Degrees between two tries.</summary>
    const float TurnStep = 18;

    /// <summary>Tries until the turn is a full circle.</summary>
    const int MaxTries = 20;

    /// <summary>Seconds that the turn takes.</summary>
    const float TurnTime = 1.4f;

    /// <summary>Metres above the ground that have to be seen.</summary>
    const float WaistHeight = 1.2f;

    Steps TurnCameraUntilVisible(Vector3 position)
    {
        if (DroneOrbitCentre is not { } anchor || mainCamera is not { } camera)
            yield break;

        var start = anchor.Rotation;
        var offset = camera.Position - anchor.Position;
        var tries = 0;
        while (tries < MaxTries && IsHidden(tries))
            tries++;

        if (tries is 0 or MaxTries)   // seen already, or hidden from all sides
            yield break;

        var turn = GetTurnAngle(tries);

        for (var time = 0f; time < TurnTime; time += Time.Delta)
        {
            anchor.Rotation = Turn.Yaw(turn * Ease.InOut(time / TurnTime)) * start;
            yield return NextFrame;
        }

        // Tries left and right in turn, farther each time.
        static float GetTurnAngle(int tries) => (tries + 1) / 2 * TurnStep * (tries % 2 == 0 ? 1 : -1);
        bool IsHidden(int tries) => PlayerView.IsHidden(position + new Vector3(0, WaistHeight, 0),
            anchor.Position + Vector3.Transform(offset, Turn.Yaw(GetTurnAngle(tries))));
    }
}
