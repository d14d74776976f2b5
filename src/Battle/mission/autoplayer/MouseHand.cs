namespace Kestrova;

/// <summary>A hand on the mouse, which drags the view, and one on the keys unless the mouse has to fire as well.</summary>
sealed class MouseHand(bool alone, float skill) : Hands
{
    /// <summary>Seconds for which a press has to stay where it is to fire.</summary>
    const float Still = 0.25f;

    /// <summary>Pixels by which a press has to move at once so that it only aims.</summary>
    const float Flick = 9;

    /// <summary>Shares of the window: how far from its middle a drag begins, and the margin that the pointer never enters.</summary>
    const float Hold = 0.25f, Edge = 0.04f;

    /// <summary>Share by which each frame corrects the place where the view should come to rest.</summary>
    const float Notices = 0.06f;

    /// <summary>Pixels that the mouse moves in a frame at most.</summary>
    readonly float fastest = 70 * skill;

    bool holds;
    bool isFresh;
    float stillUntil;
    Vector2 pointer;

    /// <summary>The place where the view will come to rest, since it glides after the mouse.</summary>
    Vector3 rest;

    static Vector2 Size => new(Screen.Width, Screen.Height);

    public override void Aim(Vector3 aim, Vector3 at, SceneObject camera)
    {
        var reach = (float)PersistentDataManager.CurrentDragSpeed / PersistentDataManager.CurrentDragRegistanceSpeed;
        var right = -camera.Right * reach / Size.X;
        var away = camera.Up with { Y = 0 } * reach / Size.Y;   // metres a pixel
        if (!holds)
            rest = aim;

        rest = Vector3.Lerp(rest, aim, Notices);
        var way = at - rest;
        var drag = new Vector2(Vector3.Dot(way, right) / right.LengthSquared(), -Vector3.Dot(way, away) / away.LengthSquared());
        if (!holds)
        {
            Grip(drag);
            return;
        }

        if (Time.Now < stillUntil)
            return;

        var length = drag.Length();
        if (length > fastest)
            drag *= fastest / length;
        else if (isFresh)
            drag = length > 1 ? drag * MathF.Max(1, Flick / length) : new(Flick, 0);

        isFresh = false;
        if (!IsInside(pointer + drag))
        {
            LetGo();
            return;
        }

        rest += right * drag.X - away * drag.Y;
        Post(InputEvent.Move(pointer += drag));
    }

    static bool IsInside(Vector2 at)
    {
        var room = Size * Edge;
        return Vector2.Clamp(at, room, Size - room) == at;
    }

    /// <summary>Begins a drag where the mouse has the most room for its way.</summary>
    void Grip(Vector2 drag)
    {
        var fires = alone && IsFiring;
        holds = true;
        isFresh = !fires;
        stillUntil = fires ? Time.Now + Still : 0;
        pointer = Size / 2 - (drag.Length() > 1 ? Vector2.Normalize(drag) * Size * Hold : default);
        Post(InputEvent.Move(pointer));
        Post(InputEvent.Press(Key.MouseLeft));
    }

    /// <summary>Lets go of a press that hasn't moved yet: it would fire.</summary>
    public override void Wait()
    {
        if (isFresh)
            LetGo();
    }

    public override void LetGo()
    {
        if (holds)
            Post(InputEvent.Release(Key.MouseLeft));

        holds = isFresh = false;
    }

    public override void Touch(Vector3 at)
    {
        LetGo();
        Post(InputEvent.Move(new(at.X, at.Y)));
        Tap(Key.MouseLeft);
    }

    /// <summary>With the mouse alone, one press aims and the next one fires.</summary>
    protected override void PullTrigger(bool on)
    {
        if (alone)
            LetGo();
        else
            base.PullTrigger(on);
    }
}
