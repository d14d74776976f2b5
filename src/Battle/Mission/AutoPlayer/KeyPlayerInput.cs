namespace Kestrova;

/// <summary>A hand on the arrow keys. It holds them until the aim will glide to the right place by itself, and corrects with short taps.</summary>
sealed class KeyPlayerInput(float skill) : AutoPlayerInput
{
    /// <summary>Share by which each frame corrects the place where the aim should come to rest.</summary>
    const float CorrectionShare = 0.06f;

    /// <summary>Metres between aim and target that need no correction.</summary>
    readonly float tolerance = 0.4f / skill;

    readonly HashSet<Key> heldKeys = [];

    /// <summary>The place where the aim will come to rest, since it glides on for a moment.</summary>
    Vector3? restPoint;

    public override void Aim(Vector3 currentAim, Vector3 target, SceneObject camera)
    {
        // How many metres the aim goes for one screen: its speed counts in screens a second
        var right = -camera.Left * MetresPerWindowDrag;
        var forward = camera.Up with { Y = 0 } * MetresPerWindowDrag;
        var push = PlayerRudidControllerScript.Instance!.KeyAimSpeed * Time.Delta;
        restPoint = Vector3.Lerp(restPoint ?? currentAim, currentAim, CorrectionShare) + right * push.X + forward * push.Y;
        var offset = target - restPoint.Value;
        Steer(Vector3.Dot(offset, Vector3.Normalize(right)), Key.Left, Key.Right);
        Steer(Vector3.Dot(offset, Vector3.Normalize(forward)), Key.Down, Key.Up);
    }

    void Steer(float metres, Key backKey, Key forwardKey)
    {
        Hold(forwardKey, metres > tolerance);
        Hold(backKey, metres < -tolerance);
    }

    void Hold(Key key, bool isHeld)
    {
        if (isHeld && heldKeys.Add(key))
            Post(InputEvent.Press(key));
        else if (!isHeld && heldKeys.Remove(key))
            Post(InputEvent.Release(key));
    }

    public override void StopAiming()
    {
        foreach (var key in heldKeys)
            Post(InputEvent.Release(key));

        heldKeys.Clear();
        restPoint = null;
    }
}
