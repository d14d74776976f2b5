namespace Kestrova;

/// <summary>What the automatic player plays with: the mouse to aim and keys for the rest, or one of them alone.</summary>
public enum PlaysWith { Both, Mouse, Keys }

/// <summary>The hands of the automatic player.</summary>
abstract class Hands
{
    protected bool IsFiring { get; private set; }

    public static Hands For(PlaysWith what, float skill) =>
        what == PlaysWith.Keys ? new KeyHand(skill) : new MouseHand(what == PlaysWith.Mouse, skill);

    protected static void Post(InputEvent what) => Game.Current.Input.Post(what);

    /// <summary>Moves the aim towards a place on the ground, where it comes to rest.</summary>
    public abstract void Aim(Vector3 aim, Vector3 at, SceneObject camera);

    /// <summary>Pauses aiming; the trigger stays as it is.</summary>
    public virtual void Wait() { }

    public abstract void LetGo();

    /// <summary>Marks what is at a point of the window.</summary>
    public virtual void Touch(Vector3 at) { }

    public void Fire(bool on)
    {
        if (on != IsFiring)
            PullTrigger(on);

        IsFiring = on;
    }

    protected virtual void PullTrigger(bool on) => Post(on ? InputEvent.Press(Key.Space) : InputEvent.Release(Key.Space));

    public static void Point(Control control) => Post(InputEvent.Move(control.Rect.ToWindow(control.Rect.Size / 2)));

    /// <summary>Clicks the control, or presses its key.</summary>
    public static void Use(Control control, PlaysWith with)
    {
        if (with == PlaysWith.Mouse)
            Point(control);

        Tap(with == PlaysWith.Mouse ? Key.MouseLeft : control.Key);
    }

    public static void Tap(Key key)
    {
        Post(InputEvent.Press(key));
        Post(InputEvent.Release(key));
    }

    public void Rest()
    {
        Fire(false);
        LetGo();
    }
}
