namespace Kestrova;

/// <summary>A hand on the arrow keys. It holds them until the aim will glide to the right place by itself, and corrects with short taps.</summary>
sealed class KeyHand(float skill) : Hands
{
    /// <summary>Share by which each frame corrects the place where the aim should come to rest.</summary>
    const float CorrectionShare = 0.06f;

    /// <summary>Metres between aim and target that need no correction.</summary>
    readonly float goodEnough = 0.4f / skill;

    readonly HashSet<Key> held = [];

    /// <summary>The place where the aim will come to rest, since it glides on for a moment.</summary>
    Vector3? restPoint;

    public override void Aim(Vector3 aim, Vector3 target, SceneObject camera)
    {
        var reach = (float)PersistentDataManager.CurrentDragSpeed / PersistentDataManager.CurrentDragRegistanceSpeed;
        var right = -camera.Right * reach;
        var forward = camera.Up with { Y = 0 } * reach;   // metres for a share of the window
        var push = PlayerRudidControllerScript.Instance!.Push * Time.Delta;
        restPoint = Vector3.Lerp(restPoint ?? aim, aim, CorrectionShare) + right * push.X + forward * push.Y;
        var offset = target - restPoint.Value;
        Steer(Vector3.Dot(offset, Vector3.Normalize(right)), Key.Left, Key.Right);
        Steer(Vector3.Dot(offset, Vector3.Normalize(forward)), Key.Down, Key.Up);
    }

    void Steer(float metres, Key backKey, Key forwardKey)
    {
        Hold(forwardKey, metres > goodEnough);
        Hold(backKey, metres < -goodEnough);
    }

    void Hold(Key key, bool isHeld)
    {
        if (isHeld && held.Add(key))
            Post(InputEvent.Press(key));
        else if (!isHeld && held.Remove(key))
            Post(InputEvent.Release(key));
    }

    public override void LetGo()
    {
        foreach (var key in held)
            Post(InputEvent.Release(key));

        held.Clear();
        restPoint = null;
    }
}
