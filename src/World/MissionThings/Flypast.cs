namespace Kestrova.World;

/// <summary>A helicopter that crosses the view at the end of a mission, low enough for its shadow to be seen.</summary>
public sealed class Flypast : Component
{
    /// <summary>Metres from the middle of the view to where it comes from.</summary>
    const float StartDistance = 120;

    /// <summary>Metres above the ground.</summary>
    const float Altitude = 26;

    /// <summary>Metres a second.</summary>
    const float Speed = 21;

    /// <summary>Degrees: where it comes from.</summary>
    const float ApproachAngle = 245;

    /// <summary>Degrees by which its nose hangs down.</summary>
    const float NoseAngle = 8;

    public SceneObject Machine = null!;

    [Message] public void Pass() => StartTask(Cross());

    Steps Cross()
    {
        var middle = MissionManagerScript.Instance?.moveToLocation?.Position ?? Position;   // what the last look shows
        var direction = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(ApproachAngle + 180));
        Machine.Active = true;
        Machine.Rotation = Turn.Euler(NoseAngle, ApproachAngle + 180, 0);
        for (var distance = 0f; distance < 2 * StartDistance; distance += Speed * Time.Delta)
        {
            Machine.Position = middle + new Vector3(0, Altitude, 0) + direction * (distance - StartDistance);
            yield return NextFrame;
        }

        Machine.Active = false;
    }
}
