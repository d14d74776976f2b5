namespace Kestrova;

/// <summary>Turns the last look around houses that hide its target.</summary>
public sealed partial class MissionManagerScript
{
    /// <summary>Degrees between two tries, seconds that the turn takes, and metres above the ground that have to be seen.</summary>
    const float Step = 18, Swings = 1.4f, Waist = 1.2f;

    Steps GoAround(Vector3 place)
    {
        if (Anchor is not { } anchor || mainCamera is not { } camera)
            yield break;

        var start = anchor.Rotation;
        var way = camera.Position - anchor.Position;
        var turn = 0f;
        for (var tries = 0; tries < 20 && IsHidden(tries); tries++)
            turn = TurnOf(tries + 1);

        if (MathF.Abs(turn) < Step || MathF.Abs(turn) > 180)
            yield break;

        for (var time = 0f; time < Swings; time += Time.Delta)
        {
            anchor.Rotation = Turn.Yaw(turn * Ease.InOut(time / Swings)) * start;
            yield return NextFrame;
        }

        // Tries left and right in turn, farther each time.
        static float TurnOf(int tries) => (tries + 1) / 2 * Step * (tries % 2 == 0 ? 1 : -1);
        bool IsHidden(int tries) => PlayerView.IsHidden(place + new Vector3(0, Waist, 0),
            anchor.Position + Vector3.Transform(way, Turn.Yaw(TurnOf(tries))));
    }
}
