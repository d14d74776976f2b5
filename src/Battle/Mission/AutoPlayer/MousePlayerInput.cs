namespace Kestrova;

/// <summary>A hand on the mouse, which drags the view, and one on the keys unless the mouse has to fire as well.</summary>
sealed class MousePlayerInput(bool isMouseOnly, float skill) : AutoPlayerInput
{
    /// <summary>Seconds for which a press has to stay where it is to fire.</summary>
    const float StillTime = 0.25f;

    /// <summary>Pixels by which a press has to move at once so that it only aims.</summary>
    const float FlickDistance = 9;

    /// <summary>How far from the middle of the window a drag begins, as a share of its size.</summary>
    const float DragStartShare = 0.25f;

    /// <summary>The margin that the pointer never enters, as a share of the window's size.</summary>
    const float EdgeShare = 0.04f;

    /// <summary>Share by which each frame corrects the place where the view should come to rest.</summary>
    const float CorrectionShare = 0.06f;

    /// <summary>Pixels that the mouse moves in a frame at most.</summary>
    readonly float maxStep = 70 * skill;

    bool isDragging;

    /// <summary>A press that should only aim hasn't moved yet, and fires if it stays still.</summary>
    bool mustMoveSoon;

    /// <summary>The time until which a press that should fire stays still.</summary>
    float stillUntil;
    Vector2 pointer;

    /// <summary>The place where the view will come to rest, since it glides after the mouse.</summary>
    Vector3 restPoint;

    static Vector2 Size => new(Screen.Width, Screen.Height);

    public override void Aim(Vector3 currentAim, Vector3 target, SceneObject camera)
    {
        var right = -camera.Left * MetresPerWindowDrag / Size.X;   // metres a pixel
        var forward = camera.Up with { Y = 0 } * MetresPerWindowDrag / Size.Y;
        if (!isDragging)
            restPoint = currentAim;

        restPoint = Vector3.Lerp(restPoint, currentAim, CorrectionShare);
        var offset = target - restPoint;
        var drag = new Vector2(Vector3.Dot(offset, right) / right.LengthSquared(), -Vector3.Dot(offset, forward) / forward.LengthSquared());
        if (!isDragging)
        {
            StartDrag(drag);
            return;
        }

        if (Time.Now < stillUntil)
            return;

        var length = drag.Length();
        if (length > maxStep)
            drag *= maxStep / length;
        else if (mustMoveSoon)
            drag = length > 1 ? drag * MathF.Max(1, FlickDistance / length) : new(FlickDistance, 0);

        mustMoveSoon = false;
        if (!IsInside(pointer + drag))
        {
            StopAiming();
            return;
        }

        restPoint += right * drag.X - forward * drag.Y;
        pointer += drag;
        Post(InputEvent.Move(pointer));
    }

    static bool IsInside(Vector2 point)
    {
        var margin = Size * EdgeShare;
        return Vector2.Clamp(point, margin, Size - margin) == point;
    }

    /// <summary>Begins a drag where the mouse has the most room for its way.</summary>
    void StartDrag(Vector2 drag)
    {
        var fires = isMouseOnly && IsFiring;
        isDragging = true;
        mustMoveSoon = !fires;
        stillUntil = fires ? Time.Now + StillTime : 0;
        pointer = Size / 2 - (drag.Length() > 1 ? Vector2.Normalize(drag) * Size * DragStartShare : default);
        Post(InputEvent.Move(pointer));
        Post(InputEvent.Press(Key.MouseLeft));
    }

    /// <summary>Lets go of a press that hasn't moved yet: it would fire.</summary>
    public override void PauseAiming()
    {
        if (mustMoveSoon)
            StopAiming();
    }

    public override void StopAiming()
    {
        if (isDragging)
            Post(InputEvent.Release(Key.MouseLeft));

        isDragging = false;
        mustMoveSoon = false;
    }

    public override void MarkTarget(Vector3 windowPoint)
    {
        StopAiming();
        Post(InputEvent.Move(new(windowPoint.X, windowPoint.Y)));
        Tap(Key.MouseLeft);
    }

    /// <summary>With the mouse alone, one press aims and the next one fires.</summary>
    protected override void PullTrigger(bool isPressed)
    {
        if (isMouseOnly)
            StopAiming();
        else
            base.PullTrigger(isPressed);
    }
}
